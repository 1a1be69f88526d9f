import { DefaultProductImage } from '@mobile/ondra-br-common-components';
import { XBox, XButtonIcon, XImagePreview } from '@team_tovi/kelpa';
import styles from './ActivityPhoto.module.css';

export interface Photo {
  name: string;
  /** Until it is known, a stand-in is shown. */
  url?: string;
}

interface Props {
  images: Photo[];
  onDelete?(photo: Photo): void;
  /** A tap doesn't enlarge the photos. */
  preventOpen?: boolean;
}

/** An answer's photos, side by side. */
export const ActivityPhoto = ({ images, onDelete, preventOpen }: Props) => (
  <XBox orientation="horizontal" horizontalAlign="start" gap="m" wrap>
    {images.map((photo, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two shots may be the same
      <div key={at} className={styles.tile}>
        <XImagePreview
          src={photo.url}
          default={DefaultProductImage}
          className={styles.photo}
          rounded="s"
          border="solid"
          showExpandIcon={false}
          disabled={preventOpen}
        />
        {onDelete && (
          <XButtonIcon
            icon="x-outline"
            size="s"
            label="Remover foto"
            className={styles.remove}
            onClick={() => onDelete(photo)}
          />
        )}
      </div>
    ))}
  </XBox>
);
