# Shared by run and test: installs the packages that are missing.

packages="git clang-16 cmake ninja-build pkg-config ccache
libsdl2-dev libsdl2-mixer-dev libsdl2-image-dev libsdl2-ttf-dev libgles-dev libegl1 libgl1-mesa-dri
libdeflate-dev libsqlite3-dev rapidjson-dev libpugixml-dev libbox2d-dev libgtest-dev libgmock-dev openjdk-17-jdk-headless
python3-minimal librsvg2-bin vorbis-tools fonts-quicksand"

set_up() {
    missing=$(for name in $packages; do
        dpkg-query -W -f '${Status}' "$name" 2>/dev/null | grep -q 'ok installed' || echo "$name"
    done)
    [ -z "$missing" ] && return
    echo "Installing what is missing:" $missing
    as_root=; [ "$(id -u)" = 0 ] || as_root=sudo
    wait_for_others="-o DPkg::Lock::Timeout=600"  # seconds
    $as_root apt-get update -qq $wait_for_others
    DEBIAN_FRONTEND=noninteractive $as_root apt-get install $wait_for_others -y -qq --no-install-recommends $missing >/dev/null
}

build() {  # preset, targets...
    preset=$1; shift
    cmake --preset "$preset" >"build-$preset.log" 2>&1 || { cat "build-$preset.log"; exit 1; }
    rm "build-$preset.log"
    cmake --build --preset "$preset" --target "$@"
}
