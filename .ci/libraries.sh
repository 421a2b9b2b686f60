# What the game's window needs of a Debian-like system. Other systems bring it along or say what is missing.

# Programs that are needed besides are named as arguments. Fails where no window could open: "play" ends then, tests go on.
install_missing_libraries() {
    [ "$(uname)" = Linux ] || return 0
    local -A packages=(
        [libGL.so.1]=libgl1
        [libGLX_mesa.so.0]=libglx-mesa0
        [libX11.so.6]=libx11-6
        [libXrandr.so.2]=libxrandr2
        [libXinerama.so.1]=libxinerama1
        [libXcursor.so.1]=libxcursor1
        [libXi.so.6]=libxi6
    )
    # The loader names those that it can't find. Where it says nothing, the game will.
    local missing=() refused library
    refused=$(LD_PRELOAD="${!packages[*]}" env 2>&1 >/dev/null) || true
    for library in "${!packages[@]}"; do [[ $refused != *"'$library'"* ]] || missing+=("${packages[$library]}"); done
    local program
    for program in "$@"; do command -v "$program" >/dev/null || missing+=("$program"); done
    if [ -z "${DISPLAY:-}" ] && ! command -v Xvfb >/dev/null; then missing+=(xvfb libgl1-mesa-dri); fi
    [ ${#missing[@]} -gt 0 ] || return 0

    if ! command -v apt-get >/dev/null || [ "$(id -u)" != 0 ]; then
        echo "Something is missing on this system. On Debian it comes with: sudo apt-get install ${missing[*]}" >&2
        # No window opens without these two. Where there is no apt-get, the game may find libraries that a script doesn't.
        ! command -v apt-get >/dev/null || [[ ${missing[*]} != *libx11-6* && ${missing[*]} != *libxi6* ]]
        return
    fi
    echo "Installing ${missing[*]}"
    apt-get update -qq
    DEBIAN_FRONTEND=noninteractive apt-get install -qq -y --no-install-recommends "${missing[@]}" >/dev/null
}

need_display() {
    [ "$(uname)" = Linux ] && [ -z "${DISPLAY:-}" ] && ! command -v Xvfb >/dev/null || return 0
    echo "There is no display, and no Xvfb that could stand in for one." >&2
    exit 1
}

need_dotnet() {
    command -v dotnet >/dev/null && return 0
    echo "The .NET 10 SDK is missing." >&2
    exit 1
}

# Without the last one the SDK asks for libicu, which nothing here needs.
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
