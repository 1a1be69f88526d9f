import {
  type ReactNode,
  useCallback,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { type ButtonProps, XButton, XButtonIcon } from '../actions';
import { createObservableElement, PagePartsContext } from '../frame/page-parts';
import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { makeModal } from './layers';
import { moveNoticesWith } from './snackbar';
import styles from './XModal.module.css';

export interface ModalAction {
  key: string;
  text: string;
  type?: ButtonProps['type'];
  icon?: string;
  disabled?: boolean;
}

export interface ModalProps extends RootProps {
  visible: boolean;
  title?: string;
  subtitle?: string;
  icon?: string;
  /** "l" fills the screen. All others look alike, and are as high as their content. */
  size?: 'auto' | 'xxs' | 'xs' | 'l';
  /** Whether the user may close it unanswered; true by default. */
  closable?: boolean;
  /** Stays under the title while the content scrolls. */
  header?: ReactNode;
  /** Buttons of the caller's own. */
  footer?: ReactNode;
  actions?: ModalAction[];
  onActionClick?(key: string): void;
  /** The user wants it closed; the caller closes it. */
  onClose?(): void;
  children?: ReactNode;
}

/** A dialog over the page that renders it. */
export function XModal(props: ModalProps) {
  return props.visible ? <OpenModal {...props} /> : null;
}

/**
 * Puts the dialog into its own page, so that both are hidden when another page lies over them. Outside of all pages, it
 * lies over every page.
 */
function OpenModal(props: ModalProps) {
  const [container, setContainer] = useState<Element | null>(null);
  const findContainer = useCallback((marker: HTMLElement | null) => {
    if (marker) setContainer(marker.closest('.ion-page') ?? document.body);
  }, []);
  return (
    <>
      <span ref={findContainer} hidden />
      {container && createPortal(<Dialog {...props} />, container)}
    </>
  );
}

const stop = (event: { stopPropagation(): void }) => event.stopPropagation();
/** React would pass taps and pulls in the dialog on to the card or list that renders it. */
const STOP_PROPAGATION = {
  onClick: stop,
  onMouseDown: stop,
  onPointerDown: stop,
  onTouchStart: stop,
  onTouchMove: stop,
};

function Dialog(props: ModalProps) {
  const { title, subtitle, icon, size = 'auto', closable = true, actions = [], footer } = props;
  const layer = useRef<HTMLDivElement>(null);
  // Tells lists and search fields in the dialog what scrolls around them: its body, not the page.
  const [parts] = useState(() => ({ scroller: createObservableElement() }));
  const id = useId();
  const close = useRef(props.onClose);
  useEffect(() => {
    close.current = closable ? props.onClose : undefined;
  });
  useLayoutEffect(
    () =>
      layer.current ? makeModal(layer.current, { onEscape: () => close.current?.() }) : undefined,
    [],
  );
  return (
    <div
      ref={layer}
      tabIndex={-1}
      className={styles.layer}
      role="dialog"
      aria-modal="true"
      aria-labelledby={title ? `${id}title` : `${id}body`}
      aria-describedby={subtitle ? `${id}subtitle` : undefined}
      {...STOP_PROPAGATION}
    >
      {/* Notices stay above what has a `data-notices-above`: the whole dialog or, if it is too high, its buttons. */}
      <div
        ref={moveNoticesWith}
        {...rootProps(props, styles.root)}
        data-size={size}
        data-notices-above=""
      >
        <div className={styles.head}>
          {icon && (
            <span className={styles.icon}>
              <XIcon name={icon} />
            </span>
          )}
          {title && (
            <h2 id={`${id}title`} className={styles.title}>
              {title}
            </h2>
          )}
          {subtitle && (
            <p id={`${id}subtitle`} className={styles.subtitle}>
              {subtitle}
            </p>
          )}
          {closable && (
            <XButtonIcon
              icon="x-outline"
              label="Dispensar"
              className={styles.close}
              onClick={() => props.onClose?.()}
            />
          )}
          {props.header && (
            <div className={styles.belowTitle}>
              <PagePartsContext value={parts}>{props.header}</PagePartsContext>
            </div>
          )}
        </div>
        <div ref={parts.scroller.ref} id={`${id}body`} className={styles.body}>
          <PagePartsContext value={parts}>{props.children}</PagePartsContext>
        </div>
        {(footer || actions.length > 0) && (
          <div ref={moveNoticesWith} className={styles.actions} data-notices-above="">
            {footer}
            {actions.map(({ key, ...action }) => (
              <XButton key={key} {...action} size="xl" onClick={() => props.onActionClick?.(key)} />
            ))}
          </div>
        )}
      </div>
    </div>
  );
}
