import { capitalize, type ISelectedStore } from '@mobile/ondra-br-common-components';
import { XDivider, XText } from '@team_tovi/kelpa';
import styles from './StoreRow.module.css';
import { storeLabel } from './StoreSelector';

interface StoreRowProps {
  store: ISelectedStore;
  /** The banner's colour. */
  dot?: string;
  onClick(): void;
}

export function StoreRow({ store, dot, onClick }: StoreRowProps) {
  const { Logradouro, Cidade, format_description } = store.Loja;
  return (
    <>
      <button type="button" className={styles.row} onClick={onClick}>
        <span className={styles.title}>
          {dot && <span className={styles.dot} style={{ background: dot }} />}
          <XText fontSize={10} weight="bold" lineClamp={1}>
            {storeLabel(store)}
          </XText>
        </span>
        <XText fontSize={11} color="medium" lineClamp={1}>
          {[Logradouro, Cidade].filter(Boolean).join(' - ')}
        </XText>
        <XText fontSize={12} color="dim" className={styles.format}>
          {capitalize(format_description)}
        </XText>
      </button>
      <XDivider />
    </>
  );
}
