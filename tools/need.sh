# Shared by ./play and ./check: installs what the machine lacks, or says in one sentence how to get it.

say() { printf '%s\n' "$*" >&2; }

need_sdk() {
    if ! command -v dotnet >/dev/null || ! dotnet --list-sdks | grep -q '^10\.'; then
        say "Cairnfall needs the .NET 10 SDK; install it from https://dotnet.microsoft.com/download/dotnet/10.0 and try again."
        exit 1
    fi
}

has() {
    case $1 in
        # ldconfig lies outside an ordinary user's PATH on Debian.
        libgl1) PATH=$PATH:/sbin:/usr/sbin ldconfig -p 2>/dev/null | grep 'libGL\.so\.1' >/dev/null || [ -e /usr/lib/libGL.so.1 ] ;;
        xvfb) command -v Xvfb >/dev/null && command -v xvfb-run >/dev/null ;;
        *) command -v "$1" >/dev/null ;;
    esac
}

# What other systems than Debian's family call the same packages.
package_for() {
    case $1:$2 in
        dnf:libgl1) echo libglvnd-glx ;;
        dnf:xvfb) echo xorg-x11-server-Xvfb ;;
        dnf:xauth) echo xorg-x11-xauth ;;
        pacman:libgl1) echo libglvnd ;;
        pacman:xvfb) echo xorg-server-xvfb ;;
        pacman:xauth) echo xorg-xauth ;;
        *) echo "$2" ;;
    esac
}

need_packages() {
    [ "$(uname -s)" = Linux ] || return 0
    local missing=() names=() root=() manager install package
    for package in "$@"; do has "$package" || missing+=("$package"); done
    [ ${#missing[@]} -eq 0 ] && return 0

    if command -v apt-get >/dev/null; then manager=apt; install='apt-get install -y --no-install-recommends'
    elif command -v dnf >/dev/null; then manager=dnf; install='dnf install -y'
    elif command -v pacman >/dev/null; then manager=pacman; install='pacman -Sy --noconfirm'
    else say "Please install these with your system's package manager and try again: ${missing[*]}."; exit 1; fi
    for package in "${missing[@]}"; do names+=("$(package_for $manager "$package")"); done

    [ "$(id -u)" = 0 ] || root=(sudo)
    say "Installing ${names[*]} …"
    [ $manager = apt ] && "${root[@]}" apt-get update -qq >/dev/null 2>&1
    if ! DEBIAN_FRONTEND=noninteractive "${root[@]}" $install "${names[@]}" >/dev/null 2>&1; then
        say "Could not install ${names[*]}; run '$install ${names[*]}' as root and try again."
        exit 1
    fi
}
