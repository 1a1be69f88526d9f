import { mapWithIndexKeys, XTag, XTagState } from '@team_tovi/kelpa';
import type { IStateTag } from '../models';
import styles from './TagLine.module.css';

/** Tags on as many lines as they need: solid ones for a state, and plain ones in a colour. */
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
