# Sourced by ./play and ./test: brings what they need, or says in one line what to install.

fail() { echo "$*" >&2; exit 1; }

need_tools() {
    local version
    version=$(dotnet --version 2>/dev/null) || fail "The .NET SDK is missing. Install version 10: https://dotnet.microsoft.com/download"
    [ "${version%%.*}" -ge 10 ] || fail "The .NET SDK $version is too old. Install version 10: https://dotnet.microsoft.com/download"
    command -v npm >/dev/null || fail "npm is missing; it fetches the art and the fonts. Install Node.js 20 or newer: https://nodejs.org"
}

# Names of Debian packages, of those given as PACKAGE=FILE, whose library or program is not there.
missing_packages() {
    local libraries pair
    libraries=$(ldconfig -p 2>/dev/null || /sbin/ldconfig -p)
    for pair; do
        local file=${pair#*=}
        command -v "$file" >/dev/null || grep -qF "$file " <<<"$libraries" || echo "${pair%%=*}"
    done
}

# The window opens these when it starts; other systems than Linux bring them.
need_window_libraries() {
    [ "$(uname)" = Linux ] || return 0
    install_packages $(missing_packages \
        libx11-6=libX11.so.6 libxext6=libXext.so.6 libxcursor1=libXcursor.so.1 libxi6=libXi.so.6 libxfixes3=libXfixes.so.3 \
        libxrandr2=libXrandr.so.2 libxss1=libXss.so.1 libxkbcommon0=libxkbcommon.so.0 libgl1=libGL.so.1 libegl1=libEGL.so.1 "$@")
}

install_packages() {
    [ $# -gt 0 ] || return 0
    if [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null; then
        echo "Installing $*"
        { apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@"; } >/dev/null 2>&1 && return
    fi
    echo "Something is missing. On Debian or Ubuntu: sudo apt-get install $*" >&2
    return 1
}
