type PluginMethod = (options: { parent: string }) => unknown;

/**
 * Runs in the page, before the app: imitates a phone's camera and photo library. In browsers the app has neither, and
 * much of it wants a photo as proof. The pictures are drawn, and no two are alike: the app tells photos apart by what
 * they show.
 */
export function installFakeCamera(): void {
  const picture = document.createElement('canvas');
  picture.width = 600;
  picture.height = 800;
  picture.style.cssText = 'width: 100%; height: 100%; object-fit: cover';

  function drawShelves() {
    const context = picture.getContext('2d');
    const fill = (colour: string, x: number, y: number, width: number, height: number) => {
      if (!context) return;
      context.fillStyle = colour;
      context.fillRect(x, y, width, height);
    };
    fill('#eee9e0', 0, 0, 600, 800);
    for (let shelf = 180; shelf < 800; shelf += 200) {
      fill('#a98b6a', 0, shelf, 600, 20);
      for (let x = 25; x < 570; x += 70) {
        const height = 70 + 70 * Math.random();
        fill(`hsl(${360 * Math.random()} 50% 55%)`, x, shelf - height, 55, height);
      }
    }
  }
  const takePhoto = () => picture.toDataURL('image/jpeg').replace(/.*,/, '');

  const plugins: Record<string, Record<string, PluginMethod>> = {
    Camera: {
      requestPermissions: () => ({ camera: 'granted' }),
      getPhoto: () => ({ path: 'photo.jpg' }),
    },
    CameraPreview: {
      start({ parent }) {
        drawShelves();
        document.getElementById(parent)?.append(picture);
      },
      captureSample: () => ({ value: takePhoto() }),
      stop: () => picture.remove(),
    },
    Filesystem: {
      readFile() {
        drawShelves();
        return { data: takePhoto() };
      },
    },
  };
  // Plugins look here for what the phone does for them. All others find nothing, as in any browser.
  Object.assign(window, {
    Capacitor: {
      PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
        name,
        methods: Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
      })),
      nativePromise: async (plugin: string, method: string, options: { parent: string }) =>
        plugins[plugin]?.[method]?.(options),
    },
  });
}
