import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XImage.module.css';

interface ImageProps extends RootProps {
  src: string;
  alt?: string;
  fullWidth?: boolean;
  rounded?: 's';
}

export function XImage(props: ImageProps) {
  const { src, alt = '', fullWidth, rounded } = props;
  return (
    <img
      {...rootProps(props, styles.root, fullWidth && styles.full, rounded && styles.rounded)}
      src={src}
      alt={alt}
      loading="lazy"
      decoding="async"
    />
  );
}
