# Shared by ./play and ./check: installs what the machine lacks, or says in one sentence how to get it.

# Otherwise the SDK's first run prints a page, leaves a certificate in the user's home and reports each build to its maker.
export DOTNET_NOLOGO=1 DOTNET_SKIP_WORKLOAD_INTEGRITY_CHECK=1
export DOTNET_GENERATE_ASPNET_CERTIFICATE=false DOTNET_CLI_TELEMETRY_OPTOUT=1

say() { printf '%s\n' "$*" >&2; }

need_sdk() {
    has dotnet-sdk-10.0 && return
    install_packages dotnet-sdk-10.0 && has dotnet-sdk-10.0 && return
    say "Cairnfall needs the .NET 10 SDK; install it from https://dotnet.microsoft.com/download/dotnet/10.0 and try again."
    exit 1
}

need_packages() {
    [ "$(uname -s)" = Linux ] || return 0
    local missing=()
    for package in "$@"; do has "$package" || missing+=("$package"); done
    [ ${#missing[@]} -eq 0 ] && return
    install_packages "${missing[@]}" && return
    say "Could not install ${missing[*]}; install what your system calls these packages and try again."
    exit 1
}

# Builds a project or solution; prints nothing unless that fails. A missing connection takes one sentence, not the SDK's pages.
# It runs beside the project, because a global.json in the player's folder could ask for another SDK.
build() {
    local built
    built=$(cd "$(dirname "$1")" && dotnet build "$(basename "$1")" -c Release -v quiet --nologo) && return
    if lacks_connection <<<"$built"; then
        say "The build needs libraries from nuget.org, which this machine can't reach; connect it to the internet and try again."
    else say "$built"; fi
    return 1
}

# True if every error comes from a package source (NU1301), and one of them names the host and port that cannot be reached.
lacks_connection() {
    awk '/ error / && !/NU1301/ { other = 1 } /NU1301: .*(\([^ ]+:[0-9]+\)|timed out)/ { away = 1 } END { exit other || !away }'
}

has() {
    case $1 in
        dotnet-sdk-10.0) command -v dotnet >/dev/null && dotnet --list-sdks | grep '^10\.' >/dev/null ;;
        # ldconfig lies outside an ordinary user's PATH on Debian.
        libgl1) PATH=$PATH:/sbin:/usr/sbin ldconfig -p 2>/dev/null | grep 'libGL\.so\.1' >/dev/null || [ -e /usr/lib/libGL.so.1 ] ;;
        # alsa-utils brings the sound library, whose own package has another name in each release.
        alsa-utils) PATH=$PATH:/sbin:/usr/sbin ldconfig -p 2>/dev/null | grep 'libasound\.so\.2' >/dev/null ;;
        xvfb) command -v Xvfb >/dev/null && command -v xvfb-run >/dev/null ;;
        *) command -v "$1" >/dev/null ;;
    esac
}

# Uses the system's package manager; fails if there is none or if it lacks a package.
install_packages() {
    local manager installer names=() root=()
    if command -v apt-get >/dev/null; then manager=apt installer='apt-get install -y --no-install-recommends'
    elif command -v dnf >/dev/null; then manager=dnf installer='dnf install -y'
    elif command -v pacman >/dev/null; then manager=pacman installer='pacman -Sy --noconfirm'
    else return 1; fi
    for package in "$@"; do names+=("$(package_for $manager "$package")"); done

    [ "$(id -u)" = 0 ] || root=(sudo)
    say "Installing ${names[*]} …"
    [ $manager != apt ] || "${root[@]}" apt-get update -qq >/dev/null 2>&1
    DEBIAN_FRONTEND=noninteractive "${root[@]}" $installer "${names[@]}" >/dev/null 2>&1
}

# What other systems than Debian's family call the same packages.
package_for() {
    case $1:$2 in
        dnf:libgl1) echo libglvnd-glx ;;
        dnf:xvfb) echo xorg-x11-server-Xvfb ;;
        dnf:xauth) echo xorg-x11-xauth ;;
        pacman:dotnet-sdk-10.0) echo dotnet-sdk ;;
        pacman:libgl1) echo libglvnd ;;
        pacman:xvfb) echo xorg-server-xvfb ;;
        pacman:xauth) echo xorg-xauth ;;
        *) echo "$2" ;;
    esac
}
