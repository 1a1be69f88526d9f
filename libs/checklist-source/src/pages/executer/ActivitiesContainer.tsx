import { VirtualList } from '@mobile/feature-kit';
import { XAlert, XVSpace } from '@team_tovi/kelpa';
import { useState } from 'react';
import { answerOf } from '../../answers';
import { ActivityButton } from '../../components/ActivityButton';
import { AnswerMark } from '../../components/AnswerMark';
import type { Item, Resolution } from '../../daily';

/** Where an activity stands among those of its category. */
export interface ActivityInfo {
  /** From 1. */
  index: number;
  total: number;
}

interface Props {
  data: Item[];
  /** Another category is read from its top. Whoever comes back from an activity finds the place that they left. */
  category: string;
  resolutions: Resolution[];
  onClickItem(item: Item, info: ActivityInfo): void;
  /** Shows the notice that answers wait to be sent. */
  hasSync?: boolean;
  /** While the notice is hidden, its room stays: answers are being sent, or the device hasn't told yet. */
  keepsNoticeRoom?: boolean;
}

const ROW_HEIGHT = 72;

/** The activities of one category. */
export const ActivitiesContainer = (props: Props) => {
  const { data, category, resolutions, onClickItem, hasSync = false, keepsNoticeRoom } = props;
  // On a weak connection the notice comes and goes every few seconds. Its room stays, or the activities would move
  // under the user's finger, and the wrong one would be answered.
  const [hasRoom, setHasRoom] = useState(hasSync);
  const needsRoom = hasSync || (hasRoom && keepsNoticeRoom === true);
  if (needsRoom !== hasRoom) setHasRoom(needsRoom);
  return (
    <>
      {needsRoom && (
        <div style={{ visibility: hasSync ? undefined : 'hidden' }}>
          <XAlert type="warning" title="Itens pendentes de sincronização">
            Serão atualizados quando conectado à internet.
          </XAlert>
          <XVSpace size="m" />
        </div>
      )}
      <VirtualList
        items={data}
        scrollResetKey={category}
        keyOf={({ id }) => id}
        estimatedHeight={ROW_HEIGHT}
        gap={12}
        renderRow={(item, at) => {
          const answer = answerOf(resolutions.find(({ id }) => id === item.id));
          return (
            <ActivityButton
              order={at + 1}
              label={item.title}
              answerMark={answer && <AnswerMark answer={answer} />}
              onClick={() => onClickItem(item, { index: at + 1, total: data.length })}
            />
          );
        }}
      />
    </>
  );
};
