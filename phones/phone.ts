import { request } from 'node:http';
import { type AlertButton, NativeModules, Platform } from 'react-native';

/* A phone for the tests. The app and React Native run as they are; here is what would end in the phone's own code. */

process.env.EXPO_PUBLIC_API_HOST = 'http://demo.test';
// the app draws whenever it likes to, not only when a test acts
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

/** What the app finds on the phone, and what it leaves and shows there. */
const mockPhone = {
  /** The port of the demo API. */
  port: 0,
  isOnline: true,
  /** Calls go out once this has come. */
  signal: Promise.resolve(),
  /** The document that its owner picks. */
  document: { name: '', content: '' },
  hasViewer: true,
  statusBar: '',
  alerts: [] as { message: string; buttons: AlertButton[] }[],
  /** The pages opened outside the app. */
  pages: [] as string[],
  storage: jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
  secrets: new Map<string, string>(),
  /** What the phone itself has kept of the calls. */
  kept: new Set<'cookies' | 'answers'>(),
};

export { mockPhone as phone };

const events = { addListener() {}, removeListeners() {} };
const pages = { ...events, openURL: async (url: string) => mockPhone.pages.push(url) };
const modules = {
  AppState: { ...events, getConstants: () => ({ initialAppState: 'active' }), getCurrentAppState() {} },
  IntentAndroid: pages,
  Linking: pages,
  RNCNetInfo: {
    ...events,
    configure() {},
    getCurrentState: async () => ({ isConnected: mockPhone.isOnline, isInternetReachable: null }),
  },
  StatusBarManager: {
    ...NativeModules.StatusBarManager,
    setStyle(style: string) {
      mockPhone.statusBar = style;
    },
  },
};
for (const [name, value] of Object.entries(modules)) Object.defineProperty(NativeModules, name, { value });
jest.unmock('react-native/Libraries/AppState/AppState');
jest.unmock('react-native/Libraries/Linking/Linking');
jest.unmock('@react-native-community/netinfo');

jest.mock('@react-native-async-storage/async-storage', () => mockPhone.storage);
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockPhone.secrets.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => mockPhone.secrets.set(key, value),
  deleteItemAsync: async (key: string) => mockPhone.secrets.delete(key),
}));
jest.mock('react-native/Libraries/Alert/Alert', () => ({
  __esModule: true,
  default: {
    alert: (_title: string, message: string, buttons: AlertButton[]) =>
      mockPhone.alerts.push({ message, buttons }),
  },
}));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@react-native-community/datetimepicker', () => ({ __esModule: true, default: () => null }));

const mockView = async () => {
  if (!mockPhone.hasViewer) throw new Error('No app opens this');
};
jest.mock('expo-intent-launcher', () => ({ startActivityAsync: mockView }));
jest.mock('expo-sharing', () => ({ shareAsync: mockView }));

const mockFiles = (): typeof import('expo-file-system') => require('expo-file-system');
jest.mock('expo-document-picker', () => ({
  getDocumentAsync: async () => {
    const { File, Paths } = mockFiles();
    const { name, content } = mockPhone.document;
    const copy = new File(Paths.cache, 'copy.pdf');
    copy.write(content);
    return { assets: [{ uri: copy.uri, name, mimeType: 'application/pdf', size: content.length }] };
  },
}));

/** The files that the app has left in its cache, and the folders with files. */
export const filesLeft = (): string[] => {
  const { Paths } = mockFiles();
  return Paths.cache.list().map(({ name }) => name);
};

interface Form {
  getParts(): { uri: string; headers: Record<string, string> }[];
}

/** Writes a form as the phone does, with the files from where they lie. */
function write(form: Form): string {
  const { File } = mockFiles();
  const parts = form.getParts().map(({ uri, headers }) => {
    const head = Object.entries(headers).map(([name, value]) => `${name}: ${value}\r\n`);
    const file = new File(uri.startsWith('file:') ? uri : `file://${uri}`);
    return `--edge\r\n${head.join('')}\r\n${file.textSync()}\r\n`;
  });
  return `${parts.join('')}--edge--\r\n`;
}

type Listener = (answer: unknown[]) => void;
const listeners = new Map<string, Set<Listener>>();
let lastId = 0;

/** Where React Native's calls leave it. They go to the demo API. */
const mockNetwork = {
  addListener(event: string, listener: Listener) {
    const all = listeners.get(event) ?? new Set();
    listeners.set(event, all.add(listener));
    return { remove: () => all.delete(listener) };
  },
  abortRequest() {},
  async sendRequest(
    method: string,
    _trackingName: unknown,
    url: string,
    headers: Record<string, string>,
    data: string | Form | undefined,
    responseType: string,
    _isIncremental: boolean,
    _timeout: number,
    onStart: (id: number) => void,
    withCredentials: boolean,
  ) {
    lastId += 1;
    const id = lastId;
    onStart(id);
    const report = (event: string, ...answer: unknown[]) => {
      for (const listener of listeners.get(event) ?? []) listener([id, ...answer]);
    };
    if (withCredentials) mockPhone.kept.add('cookies');
    if (Platform.OS === 'android' && headers['cache-control'] !== 'no-store') mockPhone.kept.add('answers');

    await mockPhone.signal;
    const isForm = typeof data === 'object';
    const type = isForm && { 'content-type': 'multipart/form-data; boundary=edge' };
    const options = { agent: false, port: mockPhone.port, method, headers: { ...headers, ...type } };
    const call = request(url.replace('demo.test', 'localhost'), options, (answer) => {
      const chunks: Buffer[] = [];
      answer.on('data', (chunk) => chunks.push(chunk));
      answer.on('end', () => {
        report('didReceiveNetworkResponse', answer.statusCode, answer.headers, url);
        const encoding = responseType === 'text' ? 'utf8' : 'base64';
        report('didReceiveNetworkData', Buffer.concat(chunks).toString(encoding));
        report('didCompleteNetworkResponse', '', false);
      });
    });
    call.on('error', ({ message }) => report('didCompleteNetworkResponse', message, false));
    call.end(isForm ? write(data) : data);
  },
};
jest.mock('react-native/Libraries/Network/RCTNetworking', () => ({ __esModule: true, default: mockNetwork }));
// Node has none, or one of its own
for (const name of ['XMLHttpRequest', 'FormData']) {
  const get = () => jest.requireActual(`react-native/Libraries/Network/${name}`).default;
  Object.defineProperty(globalThis, name, { configurable: true, get });
}
