import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XImageUploader.module.css';

interface UploadedFile {
  name: string;
  status: 'uploading' | 'completed';
  removable?: boolean;
  urlImg?: string;
}

interface ImageUploaderProps<File extends UploadedFile> extends RootProps {
  title?: string;
  /** No more are shown. At the limit another photo can still be taken, since it may replace one. */
  maxFiles?: number;
  files: File[];
  /** No other photo can be taken or chosen. */
  disabled?: boolean;
  /** The button is there even without `onCamera`, and does nothing then. The same holds for `onLibrary`. */
  cameraText?: string;
  onCamera?(): void;
  libraryText?: string;
  onLibrary?(): void;
  onRemove?(file: File): void;
}

/** Takes or chooses photos, and shows the ones that are there. */
export function XImageUploader<File extends UploadedFile>(props: ImageUploaderProps<File>) {
  const { title, maxFiles = 1, files, disabled, onCamera, onLibrary, onRemove } = props;
  const { cameraText = 'Tirar foto', libraryText = 'Selecione' } = props;
  return (
    <section {...rootProps(props, styles.root)} aria-label={title}>
      {title && <span className={styles.title}>{title}</span>}
      <div className={styles.tiles}>
        {files.slice(0, maxFiles).map((file) => (
          <div key={file.name} className={styles.photo} aria-busy={file.status === 'uploading'}>
            {file.urlImg && <img src={file.urlImg} alt={file.name} />}
            {file.status === 'uploading' && (
              <XIcon name="loading-outline" className={styles.spinner} />
            )}
            {file.removable && (
              <button
                type="button"
                aria-label="Remover"
                className={styles.remove}
                onClick={() => onRemove?.(file)}
              >
                <XIcon name="x-outline" size="xs" />
              </button>
            )}
          </div>
        ))}
        <AddTile icon="camera-outline" text={cameraText} disabled={disabled} onClick={onCamera} />
        <AddTile icon="image-outline" text={libraryText} disabled={disabled} onClick={onLibrary} />
      </div>
    </section>
  );
}

interface AddTileProps {
  icon: string;
  text: string;
  disabled?: boolean;
  onClick?(): void;
}

function AddTile({ icon, text, disabled, onClick }: AddTileProps) {
  return (
    <button type="button" className={styles.add} disabled={disabled} onClick={() => onClick?.()}>
      <XIcon name={icon} />
      {text}
    </button>
  );
}
