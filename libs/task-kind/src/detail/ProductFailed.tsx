import { XButton, XText } from '@team_tovi/kelpa';
import styles from './ProductFailed.module.css';

/** Beside or in place of what is missing for it. */
export const ProductFailed = ({ load }: { load(): void }) => (
  <div className={styles.root} role="status">
    <XText fontSize={12} color="dim">
      Produto não carregado
    </XText>
    <XButton
      type="clear"
      size="s"
      icon="refresh-cw-outline"
      text="Tentar novamente"
      onClick={load}
    />
  </div>
);
