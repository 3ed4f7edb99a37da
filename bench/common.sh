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

# The lowest quality, in software.
gallery() { dotnet tests/Gallery/bin/Release/net10.0/Cairnfall.Gallery.dll --quality 0 "$@"; }

# A process in which the driver has to compile every shader, as on a machine that has never run the game.
cold() { MESA_SHADER_CACHE_DISABLE=true "$@"; }
