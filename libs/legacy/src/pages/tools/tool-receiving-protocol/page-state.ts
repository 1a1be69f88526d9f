import { createState, withOverlay } from '@mobile/feature-kit';
import type { GatheredInvoice } from './invoices/gathered-invoice';

export interface Dialog {
  title?: string;
  subtitle?: string;
  message: string;
  /** Asks instead of telling. */
  onConfirm?(): void;
  onCancel?(): void;
}

/** A truck's protocol, and who puts invoices under it. */
export interface Binding {
  protocol: string;
  login: string;
}

/**
 * What is wrong with the driver's data. Despite their names, `true` marks a field as wrong: `validateCpf` a wrong CPF.
 */
export type DriverMarks = Partial<
  Record<'validateCpf' | 'validateName' | 'validateBoard' | 'validatePhone', boolean>
>;

/** The area code of whoever picks none. */
export const USUAL_DDD = '11';

/** What a reset wipes. */
const WIPED = {
  /** The view that is drawn. */
  mode: 'PAGE_PROTOCOL' as 'PAGE_PROTOCOL' | 'PAGE_LOADED' | 'GENERATE_PROTOCOL' | 'TAXPORTAL',
  /** The camera's overlay is hidden. */
  manualEntry: false,
  manualData: { nf: '', serie: '', cpfCnpj: '', validateCpfCnpj: false },
  /** Newest first. */
  listNF: [] as GatheredInvoice[],
  /** The last code that the camera has read. */
  key: '',
  /** The last invoice that was found by what was typed. */
  dataForUrl: { notaForUrl: '', serieForUrl: '', cnpjForUrl: '' },
  checkHeader: false,
  /** Those whose receiving is known to be started. */
  startedProtocols: [] as number[],
  /** The chosen invoices are being put under it, or the user is asked whether to go on with that. */
  binding: undefined as Binding | undefined,
  driverData: { cpf: '', name: '', board: '', phone: '' },
  /** What is wrong with the driver's data. */
  driverMarks: {} as DriverMarks,
  companionData: { name: '', cpf: '' },
  carrierData: { name: '', cnpj: '', RNTRC: '' },
  /** "25/12/2024 14:30:00" */
  inicioRecebimento: '',
  dddPhone: USUAL_DDD,
};

const INITIAL = {
  ...WIPED,
  readingType: 'eletronic' as 'eletronic' | 'manual',
  /** One more invoice is being added; the list is hidden meanwhile. */
  addNewItem: false,
  /** What was typed, while it is being looked up. */
  searched: undefined as typeof WIPED.manualData | undefined,
  /** The first is shown; each waits for the one before to be closed. */
  dialogs: [] as Dialog[],
};

export type PageState = typeof INITIAL;

/** What took the user time, and what is known of it. It lies on the device. */
const gatheredIn = ({ mode, manualEntry, manualData, key, ...gathered }: typeof WIPED) => gathered;
export const NOTHING_GATHERED = gatheredIn(WIPED);

/** What the page holds while it is open. Answers that come late find it as it is by then. */
export function createPage(gathered = NOTHING_GATHERED) {
  const state = createState<PageState>({ ...INITIAL, ...gathered });
  return {
    state,
    get: state.get,
    set: state.set,
    reset: () => state.set(WIPED),
    /** For the next truck, whose supplier may well be the same. */
    clear: () => state.set({ ...WIPED, manualData: state.get().manualData }),
    tell: (dialog: Dialog) => state.set({ dialogs: [...state.get().dialogs, dialog] }),
  };
}

export type Page = ReturnType<typeof createPage>;

export function gatheredOn(page: Page): typeof NOTHING_GATHERED {
  const { readingType, addNewItem, searched, dialogs, ...wiped } = page.get();
  return gatheredIn(wiped);
}

export const whileWaiting = <Result>(run: () => Promise<Result>): Promise<Result> =>
  withOverlay('Por favor espere...', run);
