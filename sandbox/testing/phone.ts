import type { BrowserContext, Page } from '@playwright/test';
import { GREEN_DOT } from '../services/pictures/green-dot';
import { installAutocorrect } from './autocorrect';
import { sendFromPhone } from './native-http';
import { PhoneFiles } from './phone-files';

/** "web" is a browser on no phone: no plugins are installed for it. */
export type Platform = 'web' | 'android' | 'ios';
/** "Camera.getPhoto": a plugin and its method. */
type PluginCall = `${string}.${string}`;
// biome-ignore lint/suspicious/noExplicitAny: each plugin's method has a shape of its own
type PluginMethod = (options: any) => unknown;

/** As each phone's web view names itself. */
export const USER_AGENTS: Record<Platform, string | undefined> = {
  web: undefined,
  android:
    'Mozilla/5.0 (Linux; Android 15; SM-A155M Build/AP3A.240905.015.A2; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/143.0.0.0 Mobile Safari/537.36',
  ios: 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148',
};

/** How an iPhone shows a page in place of the app, not on top of it. */
const FULL_SCREEN = 2;

/** Whether the app sleeps while a page that it has opened lies on top of it. */
const suspendsApp: Record<Platform, PluginMethod> = {
  web: () => false,
  android: ({ android }) => android.isIsolated !== false,
  ios: ({ iOS }) => iOS.viewStyle === FULL_SCREEN,
};

const DEVICE = { manufacturer: 'Sandbox', model: 'Telefone', osVersion: '15' };

/**
 * The plugins that the phone has, with the answer of each method for tests that set none: `undefined` is an empty
 * answer. The app finds only the methods that stand here.
 */
const PLUGINS: Record<string, Record<string, PluginMethod | undefined>> = {
  App: {},
  BarcodeScanner: {
    checkPermissions: undefined,
    requestPermissions: undefined,
    isSupported: () => ({ supported: true }),
    startScan: undefined,
    stopScan: undefined,
    openSettings: undefined,
    isTorchAvailable: () => ({ available: false }),
  },
  Camera: {
    checkPermissions: undefined,
    requestPermissions: undefined,
    getPhoto: undefined,
  },
  CameraPreview: {
    start: undefined,
    stop: undefined,
    capture: () => ({ value: GREEN_DOT }),
    captureSample: () => ({ value: GREEN_DOT }),
  },
  CapacitorHttp: { request: undefined },
  Device: {
    getInfo: undefined,
    getId: () => ({ identifier: 'sandbox' }),
  },
  FileOpener: { open: undefined },
  Filesystem: {
    writeFile: undefined,
    appendFile: undefined,
    readFile: undefined,
    readdir: undefined,
    rmdir: undefined,
  },
  FirebaseAnalytics: { logEvent: undefined },
  FirebaseCrashlytics: {
    setUserId: undefined,
    setCustomKey: undefined,
    recordException: undefined,
  },
  InAppBrowser: {
    openInWebView: undefined,
    openInSystemBrowser: undefined,
    openInExternalBrowser: undefined,
    close: undefined,
  },
  Network: { getStatus: () => ({ connected: true, connectionType: 'wifi' }) },
  PushNotifications: {
    checkPermissions: () => ({ receive: 'granted' }),
    requestPermissions: () => ({ receive: 'granted' }),
    register: undefined,
    unregister: undefined,
  },
};

/** The phone under the app: what its plugins answer, what they were asked, and the events it sends. */
export class Phone {
  /** The in-app browser, if it is open. */
  browser?: Page;
  readonly files = new PhoneFiles({ 'picked.png': GREEN_DOT });
  /** Whether the app may use the camera. Somebody who has refused it once isn't asked again. */
  allowsCamera = true;
  /** What the push service knows the phone by. */
  pushToken = 'phone-1';
  private readonly answers = new Map<string, unknown>();
  private readonly recordedCalls: { call: string; options: unknown }[] = [];

  constructor(
    private readonly page: Page,
    readonly platform: Platform,
  ) {
    for (const method of ['writeFile', 'appendFile', 'readFile', 'readdir', 'rmdir'] as const) {
      this.mockPlugin(`Filesystem.${method}`, (options) => this.files[method](options));
    }
    this.mockPlugin('FileOpener.open', ({ filePath }) => {
      if (!this.files.has(filePath)) throw new Error('File not found');
      // An iPhone answers when its viewer is closed, which no test does.
      return platform === 'ios' ? new Promise(() => {}) : undefined;
    });
    const permissions = () => ({
      camera: this.allowsCamera ? 'granted' : 'denied',
      photos: 'granted',
    });
    for (const plugin of ['BarcodeScanner', 'Camera'] as const) {
      this.mockPlugin(`${plugin}.checkPermissions`, permissions);
      this.mockPlugin(`${plugin}.requestPermissions`, permissions);
    }
    // Photos can be picked from the library even where the camera was refused.
    this.mockPlugin('Camera.getPhoto', ({ source }) => {
      if (source === 'PHOTOS') return { path: 'picked.png', format: 'png', saved: false };
      this.openCamera();
      return { base64String: GREEN_DOT, format: 'png', saved: false };
    });
    this.mockPlugin('CameraPreview.start', () => this.openCamera());
    this.mockPlugin('Device.getInfo', { ...DEVICE, platform });
    this.mockPlugin('CapacitorHttp.request', (options) => sendFromPhone(platform, options));
    this.mockPlugin('InAppBrowser.openInWebView', ({ url, options }) =>
      this.openBrowser(url, suspendsApp[platform](options) === true),
    );
    this.mockPlugin('InAppBrowser.close', () => this.browser?.close());
    this.mockPlugin('PushNotifications.register', () =>
      this.emitWithoutWaiting('registration', { value: this.pushToken }),
    );
  }

  /** Sets what a plugin's method answers: a record, or a function of its options. One that throws refuses the call. */
  mockPlugin(call: PluginCall, answer: PluginMethod | Record<string, unknown>): void {
    this.answers.set(call, answer);
  }

  /** The options of every such call so far. */
  // biome-ignore lint/suspicious/noExplicitAny: each plugin's method has a shape of its own
  calls(call: PluginCall): any[] {
    return this.recordedCalls.filter((it) => it.call === call).map(({ options }) => options);
  }

  /** The names of the analytics events so far. */
  get analyticsEvents(): string[] {
    return this.calls('FirebaseAnalytics.logEvent').map(({ name }) => name);
  }

  /** Sends an event to the app, once the app listens to it: "backButton", "networkStatusChange"… */
  async emit(event: string, data: unknown = {}): Promise<void> {
    await this.page.waitForFunction(
      (name) => window.phoneListeners?.some((it) => it.event === name),
      event,
    );
    // Ionic listens to the page's own event, and only after an idle moment, which a busy machine may have late.
    if (event === 'backButton') await this.page.waitForFunction(() => window.hasBackButtonListener);
    await this.page.evaluate(
      ([name, data]) => {
        for (const it of [...(window.phoneListeners ?? [])])
          if (it.event === name) it.callback(data);
        // A phone tells the page itself too.
        if (name === 'backButton') document.dispatchEvent(new Event('backbutton'));
      },
      [event, data] as const,
    );
  }

  /** Holds a code in front of the camera, or several at once. An empty one can't be read. */
  async scan(...codes: string[]): Promise<void> {
    const barcodes = codes.map((code) => (code ? { displayValue: code, rawValue: code } : {}));
    await this.emit('barcodesScanned', { barcodes });
  }

  private openCamera(): void {
    if (!this.allowsCamera) throw new Error('User denied access to camera');
  }

  /** For what the phone tells by itself: the test doesn't wait until the app listens. */
  private emitWithoutWaiting(event: string, data: unknown): void {
    this.emit(event, data).catch(() => undefined);
  }

  async install(context: BrowserContext): Promise<void> {
    await context.exposeFunction('callPhonePlugin', (call: string, options: unknown) =>
      this.answer(call, options),
    );
    const plugins = Object.entries(PLUGINS).map(([name, methods]) => ({
      name,
      methods: Object.keys(methods),
    }));
    await context.addInitScript(installFakePhone, { platform: this.platform, plugins });
    if (this.platform === 'ios') await context.addInitScript(installAutocorrect);
  }

  private answer(call: string, options: unknown): unknown {
    this.recordedCalls.push({ call, options });
    const [plugin = '', method = ''] = call.split('.');
    const answer = this.answers.get(call) ?? PLUGINS[plugin]?.[method];
    return typeof answer === 'function' ? answer(options) : answer;
  }

  /** @param isAsleep the app hears nothing while the page is open */
  private async openBrowser(url: string, isAsleep: boolean): Promise<void> {
    const browser = await this.page.context().newPage();
    this.browser = browser;
    browser.on('load', () => {
      if (!isAsleep)
        this.emitWithoutWaiting('browserPageNavigationCompleted', { url: browser.url() });
    });
    browser.on('close', () => {
      this.browser = undefined;
    });
    // A phone answers as soon as the page is open, loaded or not. Closing it before that is no error.
    await browser.goto(url, { waitUntil: 'commit' }).catch(() => undefined);
  }
}

interface Listener {
  id: string;
  plugin: string;
  event: string;
  callback(data: unknown): void;
}

declare global {
  interface Window {
    callPhonePlugin?(call: string, options: unknown): Promise<unknown>;
    phoneListeners?: Listener[];
    hasBackButtonListener?: boolean;
  }
}

/** Runs in the page, before the app. The plugins look for the phone under these names on `window`. */
function installFakePhone(phone: {
  platform: string;
  plugins: { name: string; methods: string[] }[];
}) {
  const listeners: Listener[] = [];
  const { addEventListener } = document;
  document.addEventListener = (...args: Parameters<typeof addEventListener>) => {
    if (args[0] === 'backbutton') window.hasBackButtonListener = true;
    addEventListener.apply(document, args);
  };
  let lastId = 0;
  const removeListeners = (matches: (listener: Listener) => boolean) => {
    const remaining = listeners.filter((it) => !matches(it));
    listeners.splice(0, listeners.length, ...remaining);
  };
  Object.assign(window, {
    phoneListeners: listeners,
    CapacitorCustomPlatform: { name: phone.platform },
    Capacitor: {
      PluginHeaders: phone.plugins.map(({ name, methods }) => ({
        name,
        methods: [
          { name: 'addListener' },
          { name: 'removeListener' },
          { name: 'removeAllListeners', rtype: 'promise' },
          ...methods.map((method) => ({ name: method, rtype: 'promise' })),
        ],
      })),
      async nativePromise(plugin: string, method: string, options: unknown) {
        if (method === 'removeAllListeners') return removeListeners((it) => it.plugin === plugin);
        return window.callPhonePlugin?.(`${plugin}.${method}`, options ?? {});
      },
      nativeCallback(
        plugin: string,
        method: string,
        options: { eventName: string; callbackId?: string },
        callback: (data: unknown) => void,
      ) {
        if (method === 'removeListener')
          return removeListeners((it) => it.id === options.callbackId);
        const id = String(++lastId);
        listeners.push({ id, plugin, event: options.eventName, callback });
        return id;
      },
    },
  });
}
