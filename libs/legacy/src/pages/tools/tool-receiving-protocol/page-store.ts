import { createSharedState, withOverlay } from '@mobile/feature-kit';
import type { GatheredInvoice } from './invoices/gathered-invoice';

/** Something that the user is told, or asked if there is an `onConfirm`. */
export interface Dialog {
  title?: string;
  subtitle?: string;
  message: string;
  onConfirm?(): void;
  onCancel?(): void;
}

/** A truck's protocol, and the login of the user who puts invoices under it. */
export interface Binding {
  protocol: string;
  login: string;
}

/**
 * What is wrong with the driver's data. Despite their names, `true` marks a field as wrong: `validateCpf` a wrong CPF.
 */
export type DriverMarks = Partial<
  Record<'validateCpf' | 'validateName' | 'validateBoard', boolean>
>;

/** The area code for users who pick none. */
export const USUAL_DDD = '11';

/** The views of the page; `mode` names the one that is shown. The values are their older names. */
export const VIEW = {
  list: 'PAGE_PROTOCOL',
  /** While the camera reads an invoice. `addNewItem` is set as well if the list has others already. */
  camera: 'PAGE_LOADED',
  driverForm: 'GENERATE_PROTOCOL',
  startReceivingForm: 'TAXPORTAL',
} as const;

const RESET_STATE = {
  mode: VIEW.list as (typeof VIEW)[keyof typeof VIEW],
  /** As typed. `validateCpfCnpj` marks a CPF or CNPJ that was wrong at the last search. */
  manualData: { nf: '', serie: '', cpfCnpj: '', validateCpfCnpj: false },
  /** The gathered invoices, the newest first. */
  listNF: [] as GatheredInvoice[],
  /** The access key of the last invoice that the camera has read for the list. */
  key: '',
  /** The last invoice that was typed and found. The tax portal can find the truck by it. */
  dataForUrl: { notaForUrl: '', serieForUrl: '', cnpjForUrl: '' },
  /** What the box "Todas" has last made of all invoices: chosen or not. */
  checkHeader: false,
  /** The protocols whose receiving this page knows to be started. As texts, they might have zeros in front. */
  startedProtocols: [] as number[],
  /** Set while the chosen invoices are being put under a protocol, until all are, or the user gives it up. */
  binding: undefined as Binding | undefined,
  /** As typed. `board` is the truck's plate, and `phone` lacks the area code: that is `dddPhone`. */
  driverData: { cpf: '', name: '', board: '', phone: '' },
  driverMarks: {} as DriverMarks,
  companionData: { name: '', cpf: '' },
  carrierData: { name: '', cnpj: '', RNTRC: '' },
  /** When the receiving began, such as "25/12/2024 14:30:00". */
  inicioRecebimento: '',
  dddPhone: USUAL_DDD,
};

/** With what `reset` leaves as it is. */
const INITIAL = {
  ...RESET_STATE,
  /** Whether invoices are read by camera ('eletronic') or typed. */
  readingType: 'eletronic' as 'eletronic' | 'manual',
  /** One more invoice is being added: in `VIEW.list`, its fields take the place of the list. */
  addNewItem: false,
  /** The first one is shown. Each waits until the one before is closed. */
  dialogs: [] as Dialog[],
};

export type PageState = typeof INITIAL;

/** What the device keeps, because it took the user time to gather. */
const pickStored = ({ mode, manualData, key, ...stored }: typeof RESET_STATE) => stored;
export const INITIAL_STORED_STATE = pickStored(RESET_STATE);

/** The page's state while it is open. Late answers read it with `get`, as it is by then. */
export function createPageStore(stored = INITIAL_STORED_STATE) {
  const state = createSharedState<PageState>({ ...INITIAL, ...stored });
  /** Counts up with each truck that the user goes on to. */
  let truck = 1;
  function beginNextTruck(kept?: Partial<PageState>): void {
    truck++;
    state.set({ ...RESET_STATE, ...kept });
  }
  return {
    state,
    get: state.get,
    set: state.set,
    /** Begins anew for the next truck. */
    reset: () => beginNextTruck(),
    /** Begins anew, but keeps what was typed of an invoice: the next one's supplier may well be the same. */
    resetExceptTypedInvoice: () => beginNextTruck({ manualData: state.get().manualData }),
    /** Begins anew once the last invoice was removed. Another one of this truck may still be on its way. */
    resetAfterRemoval: () => state.set(RESET_STATE),
    /** Gives a check for late answers: whether the user is still at this truck. */
    rememberTruck() {
      const remembered = truck;
      return () => truck === remembered;
    },
    showDialog: (dialog: Dialog) => state.set({ dialogs: [...state.get().dialogs, dialog] }),
  };
}

export type PageStore = ReturnType<typeof createPageStore>;

export function getStoredState(page: PageStore): typeof INITIAL_STORED_STATE {
  const { readingType, addNewItem, dialogs, ...state } = page.get();
  return pickStored(state);
}

export const withWaitOverlay = <Result>(run: () => Promise<Result>): Promise<Result> =>
  withOverlay('Por favor espere...', run);
