import { lazyComponent, useHasPainted } from '@mobile/feature-kit';
import { type ComponentType, memo, useCallback, useRef, useState } from 'react';
import type { Tab, TabKey } from '../rules/tabs';
import { TabManager } from './TabManager';
import { TabTasks } from './TabTasks';
import { TabTools } from './TabTools';

const Carousel = lazyComponent(() => import('./Carousel'));

const CONTENT: Record<TabKey, ComponentType<{ isActive: boolean }>> = {
  tasks: memo(TabTasks),
  tools: memo(TabTools),
  management: memo(TabManager),
};

interface Props {
  tabs: Tab[];
  /** The index of the active tab. */
  activeTab: number;
  setActiveTab(key: TabKey): void;
}

/**
 * The home's tabs, side by side. The active one is drawn first. The others, and the carousel to swipe to them, follow
 * once it is on the screen.
 */
export function TabContent({ tabs, activeTab, setActiveTab }: Props) {
  const isDrawn = useHasPainted();
  const viewport = useRef<HTMLDivElement>(null);
  const [hasCarousel, setHasCarousel] = useState(false);
  const onStart = useCallback(() => setHasCarousel(true), []);
  /** The slide that this component brings into sight. Once the carousel has started, only that moves the slides. */
  const [slideIndex, setSlideIndex] = useState(activeTab);
  if (!hasCarousel && slideIndex !== activeTab) setSlideIndex(activeTab);

  return (
    <div ref={viewport} className="home-page-tabs-content">
      <div style={{ transform: `translateX(-${slideIndex * 100}%)` }}>
        {tabs.map(({ key }, index) => {
          const Content = CONTENT[key];
          return (
            <section key={key} className="home-page-slide" inert={index !== activeTab}>
              {(isDrawn || index === activeTab) && <Content isActive={index === activeTab} />}
            </section>
          );
        })}
      </div>
      {isDrawn && (
        <Carousel
          viewport={viewport}
          tabs={tabs}
          activeTab={activeTab}
          setActiveTab={setActiveTab}
          onStart={onStart}
        />
      )}
    </div>
  );
}
