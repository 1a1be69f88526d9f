import { XTag, XTagState } from '@team_tovi/kelpa';
import type { IStateTag } from '../models';
import styles from './TagLine.module.css';

/** Tags beside each other, on as many lines as they need. */
export const TagLine = ({ tags }: { tags: IStateTag[] }) => (
  <div className={styles.root}>
    {tags.map(({ text, state, status }) =>
      state ? (
        <XTagState key={text} text={text} state={state} type="solid" />
      ) : (
        <XTag key={text} text={text} color={status} />
      ),
    )}
  </div>
);
