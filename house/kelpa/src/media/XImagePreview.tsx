import { use, useState } from 'react';
import { XModal } from '../feedback';
import { XIcon } from '../icon';
import { ParentTakesTapsContext } from '../parent-takes-taps-context';
import { cx, rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XImagePreview.module.css';

interface ImagePreviewProps extends RootProps {
  src?: string | null;
  /** Stands in when there is no picture, or when it doesn't load. */
  default: string;
  rounded?: 's';
  border?: 'solid';
  showExpandIcon?: boolean;
  /** Takes no tap. */
  disabled?: boolean;
}

/** A small picture that a tap enlarges. */
export function XImagePreview(props: ImagePreviewProps) {
  const { src, default: standIn, rounded, border, showExpandIcon, disabled } = props;
  const [brokenSrc, setBrokenSrc] = useState<string | null>();
  const [enlarged, setEnlarged] = useState(false);
  const inert = use(ParentTakesTapsContext) || disabled;
  const shown = src && src !== brokenSrc ? src : standIn;
  const root = rootProps(
    props,
    cx(styles.root, rounded && styles.rounded, border && styles.border),
  );
  const picture = (
    <img src={shown} alt="" loading="lazy" decoding="async" onError={() => setBrokenSrc(src)} />
  );
  if (inert) return <span {...root}>{picture}</span>;
  return (
    <>
      <button {...root} type="button" aria-label="Ampliar foto" onClick={() => setEnlarged(true)}>
        {picture}
        {showExpandIcon && <XIcon name="expand-outline" size="xs" className={styles.expand} />}
      </button>
      {enlarged && (
        <XModal visible title="Foto" onClose={() => setEnlarged(false)}>
          <img src={shown} alt="Foto ampliada" className={styles.large} />
        </XModal>
      )}
    </>
  );
}
