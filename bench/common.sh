# Shared by the scripts that measure in a window: builds, and starts the script again on a virtual screen of 1280 x 720.
set -euo pipefail
script=$(realpath "$0")
cd "$(dirname "$script")/.."

# on_screen PROJECT ARGUMENTS...
on_screen() {
    [ -z "${BENCH_SCREEN:-}" ] || return 0
    [ -n "${NO_BUILD:-}" ] || dotnet build "$1" -c Release -v quiet --nologo -clp:ErrorsOnly >&2
    BENCH_SCREEN=yes exec xvfb-run -a -s '-screen 0 1280x720x24' "$script" "${@:2}"
}

# Runs the gallery at the lowest quality.
gallery() { dotnet tests/Gallery/bin/Release/net10.0/Cairnfall.Gallery.dll --quality 0 "$@"; }

# Runs a command for which the driver has to compile every shader, as on a machine that has never run the game.
cold() { MESA_SHADER_CACHE_DISABLE=true "$@"; }

# One page of the gallery for each screen and dialog of the menu.
menu_pages='menu menu-camp menu-settings menu-heroes menu-hero menu-hero-upgrade menu-hero-unlock menu-hero-many-items menu-items
    menu-merged menu-map-woods menu-map-road menu-map-rewards menu-modes menu-energy menu-shop menu-shop-chest menu-shop-pass menu-pass
    menu-pass-step menu-chest menu-quests menu-quest-claimed'
