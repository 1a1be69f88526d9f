/** Who answers checklists, and where. */
export interface Executer {
  storeId?: string;
  isExecuter: boolean;
  isGenericExecuter: boolean;
  /** Nothing before the first reading. */
  isConnected?: boolean;
}

export const canAnswer = ({ storeId, isExecuter, isGenericExecuter }: Executer): boolean =>
  storeId !== undefined && (isExecuter || isGenericExecuter);

/** Who may only answer generic checklists asks for no others. */
export const typeFilter = ({ isExecuter, isGenericExecuter }: Executer) =>
  isGenericExecuter && !isExecuter ? ({ type: 'CUSTOM' } as const) : {};
