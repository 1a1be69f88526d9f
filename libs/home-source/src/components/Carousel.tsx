import { usePageElement } from '@team_tovi/kelpa';
import useEmblaCarousel from 'embla-carousel-react';
import { type RefObject, useEffect, useState } from 'react';
import type { Tab, TabKey } from '../rules/tabs';

const prefersReducedMotion = window.matchMedia('(prefers-reduced-motion: reduce)').matches;

interface Props {
  /** The element around the slides' row. */
  viewport: RefObject<HTMLElement | null>;
  tabs: Tab[];
  activeTab: number;
  setActiveTab(key: TabKey): void;
  /** From then on the carousel moves the slides, and nothing else may. */
  onStart(): void;
}

/** Lets the user swipe from one tab of the home to the next. It draws nothing: the slides are there already. */
export default function Carousel({ viewport, tabs, activeTab, setActiveTab, onStart }: Props) {
  const page = usePageElement();
  const [startIndex] = useState(activeTab);
  const [connect, carousel] = useEmblaCarousel({
    startIndex,
    // In the carousel's own unit: a slide takes some 400 ms.
    duration: 20,
    // A home that another page covers has the width 0: following that, the carousel would lose its place.
    watchResize: (api) => api.rootNode().offsetWidth > 0,
  });

  useEffect(() => {
    onStart();
    connect(viewport.current);
  }, [connect, viewport, onStart]);

  useEffect(() => {
    // The second argument has the carousel jump there instead of sliding.
    carousel?.scrollTo(activeTab, prefersReducedMotion);
    // If the carousel started while another page covered the home, it knew only the first slide.
    const keepPlace = () => carousel?.scrollTo(activeTab, true);
    carousel?.on('reInit', keepPlace);
    return () => void carousel?.off('reInit', keepPlace);
  }, [carousel, activeTab]);

  useEffect(() => {
    const onSelect = () => {
      const tab = tabs[carousel?.selectedScrollSnap() ?? 0];
      if (tab) setActiveTab(tab.key);
      page?.scrollTo({ top: 0, behavior: 'smooth' });
    };
    carousel?.on('select', onSelect);
    return () => void carousel?.off('select', onSelect);
  }, [carousel, tabs, setActiveTab, page]);

  return null;
}
