/** The user as somebody who answers checklists. "Generic" ones are those of type "CUSTOM". */
export interface Executer {
  storeId?: string;
  isExecuter: boolean;
  isGenericExecuter: boolean;
  /** Undefined until the phone has told whether it is online. */
  isConnected?: boolean;
}

export const canAnswer = ({ storeId, isExecuter, isGenericExecuter }: Executer): boolean =>
  storeId !== undefined && (isExecuter || isGenericExecuter);

/** Part of a request: who may only answer generic checklists asks for no others. */
export const typeFilter = ({ isExecuter, isGenericExecuter }: Executer) =>
  isGenericExecuter && !isExecuter ? ({ type: 'CUSTOM' } as const) : {};
