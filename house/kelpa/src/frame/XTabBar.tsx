import type { ReactNode } from 'react';
import type { TapHandler } from '../button-props';
import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { Docked } from './Docked';
import styles from './XTabBar.module.css';

export interface TabBarProps extends RootProps {
  border?: 'shadow';
  children?: ReactNode;
}

/** The bar of the page's main actions, at its lower edge or in the footer there, which knows it by `data-tab-bar`. */
export function XTabBar(props: TabBarProps) {
  return (
    <Docked>
      <nav {...rootProps(props, styles.root)} data-border={props.border} data-tab-bar="">
        {props.children}
      </nav>
    </Docked>
  );
}

export interface TabBarContentProps extends RootProps {
  children?: ReactNode;
}

export function XTabBarContent(props: TabBarContentProps) {
  return <div {...rootProps(props, styles.content)}>{props.children}</div>;
}

export interface TabBarItemProps extends RootProps {
  icon: string;
  label: string;
  /** Says what an item without a label does. */
  name?: string;
  disabled?: boolean;
  onClick?: TapHandler;
}

export function XTabBarItem(props: TabBarItemProps) {
  return (
    <button
      {...rootProps(props, styles.item)}
      type="button"
      aria-label={props.name}
      disabled={props.disabled}
      onClick={props.onClick}
    >
      <XIcon name={props.icon} size="m" />
      {props.label && <span>{props.label}</span>}
    </button>
  );
}
