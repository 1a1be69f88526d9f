import { XImage } from '@team_tovi/kelpa';
import styles from './Picture.module.css';

/** Says at a glance what a page or a question is about. */
export const Picture = ({ src, alt }: { src: string; alt: string }) => (
  <XImage src={src} alt={alt} className={styles.picture} />
);
