# What "play" and "test" ask of the machine; both read this file.

root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

# Packages of Debian and Ubuntu that are missing here, for a game with a window.
missing_packages() {
    has_library libGL.so.1 || echo libgl1
    has_library libX11.so.6 || echo libx11-6
    has_library libXrandr.so.2 || echo libxrandr2
    has_library libXinerama.so.1 || echo libxinerama1
    has_library libXcursor.so.1 || echo libxcursor1
    has_library libXi.so.6 || echo libxi6
    has_library libpulse.so.0 || echo libpulse0
    has_mesa || echo libgl1-mesa-dri
    has_chinese_font || echo fonts-noto-cjk
}

# What a picture without a display needs on top.
missing_virtual_screen() {
    command -v xvfb-run > /dev/null || echo xvfb
    command -v xauth > /dev/null || echo xauth
}

has_library() { PATH=$PATH:/sbin ldconfig -p | grep -q "$1"; }
has_mesa() { compgen -G "/usr/lib/*/dri/*_dri.so" > /dev/null; }
has_chinese_font() { [ -e /usr/share/fonts/opentype/noto/NotoSansCJK-Bold.ttc ]; }

# A later system may keep the files of a package elsewhere.
is_installed() { dpkg-query -W -f '${db:Status-Status}' "$1" 2> /dev/null | grep -q '^installed'; }

# Installs the named packages, or says how to get them. The game may still start without some of them.
install() {
    local package wanted=()
    for package in "$@"; do is_installed "$package" || wanted+=("$package"); done
    set -- "${wanted[@]}"
    [ $# -gt 0 ] || return 0
    if ! command -v apt-get > /dev/null; then
        echo "Please install what these packages of Debian contain: $*" >&2
        return 1
    fi
    local as_root=()
    [ "$(id -u)" = 0 ] || as_root=(sudo)
    echo "Installing $*" >&2
    "${as_root[@]}" apt-get update -qq > /dev/null &&
        "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" > /dev/null ||
        { echo "This did not work. Please install by hand: $*" >&2; return 1; }
}

# The version of global.json: a later compiler may find fault with what is right today.
has_sdk() { dotnet --list-sdks 2> /dev/null | grep -q '^10\.'; }

# Ubuntu has the SDK among its packages; elsewhere it comes from its makers.
need_dotnet() {
    has_sdk && return
    install dotnet-sdk-10.0 && return
    echo "Lamplight Bunker needs the .NET 10 SDK: https://dotnet.microsoft.com/download" >&2
    exit 1
}

has_display() { [ -n "$DISPLAY$WAYLAND_DISPLAY" ]; }
on_virtual_screen() { xvfb-run -a -s "-screen 0 2000x2000x24" "$@"; }

# Builds quietly: only mistakes are worth reading.
build() {
    local output
    output=$(cd "$root" && dotnet build "$@" -c Release -v q --nologo -clp:NoSummary 2>&1) || { echo "$output"; return 1; }
}
