import { mapWithIndexKeys, XTag, XTagState } from '@team_tovi/kelpa';
import type { IStateTag } from '../models';
import styles from './TagLine.module.css';

/** Tags beside each other, on as many lines as they need. */
export const TagLine = ({ tags }: { tags: IStateTag[] }) => (
  <div className={styles.root}>
    {mapWithIndexKeys(tags, ({ text, state, status: color }) =>
      state ? (
        <XTagState text={text} state={state} type="solid" />
      ) : (
        <XTag text={text} color={color} />
      ),
    )}
  </div>
);
