import type { IStateTag, ITask } from '@mobile/ondra-br-common-components';

const ORIGINS: Record<string, IStateTag> = {
  DPE: { text: 'Divergência', state: 'info-orange' },
  LCM: { text: 'Auditoria de LCM', state: 'info-pink' },
};

/** Why the shelf needs a new label, for the two reasons that matter to the user. */
export function originTags({ origin = '' }: ITask): IStateTag[] {
  const tag = ORIGINS[origin];
  return tag ? [tag] : [];
}
