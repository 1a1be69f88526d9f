import { XButton, XText } from '@team_tovi/kelpa';
import styles from './ProductFailed.module.css';

/** Stands beside or in place of what is missing. */
export const ProductFailed = ({ onRetry }: { onRetry(): void }) => (
  <div className={styles.root} role="status">
    <XText fontSize={12} color="dim">
      Produto não carregado
    </XText>
    <XButton
      type="clear"
      size="s"
      icon="refresh-cw-outline"
      text="Tentar novamente"
      onClick={onRetry}
    />
  </div>
);
