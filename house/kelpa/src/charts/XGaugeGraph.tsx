import { Donut, type LegendTitles, type Slice } from '@mobile/charts';
import { buttonProps, type TapHandler } from '../button-props';
import frame from '../cards/card.module.css';
import { XSkeleton } from '../feedback';
import { XIcon } from '../icon';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import styles from './XGaugeGraph.module.css';

interface GaugeGraphProps extends RootProps {
  title: string;
  skeleton?: boolean;
  /** Heads the columns of the legend; what is missing has a title of the kit's own. */
  titleRows?: LegendTitles;
  format(value: number): string;
  series: Slice[];
  onClick: TapHandler;
}

/** Shares of a whole as a ring with its legend; a tap leads to what they are made of. */
export function XGaugeGraph(props: GaugeGraphProps) {
  const { title, skeleton, titleRows = {}, format, series, onClick } = props;
  const titles = {
    col1: titleRows.col1 ?? 'Tipo Venda',
    col2: titleRows.col2 ?? 'Valor Venda',
    col3: titleRows.col3 ?? 'Participação',
  };
  return (
    <div {...rootProps(props, frame.card, styles.root)} {...buttonProps(onClick, title)}>
      <div className={styles.head}>
        {skeleton ? (
          <XSkeleton type="text" width="l" style={{ height: 22 }} />
        ) : (
          <div className={frame.title}>{title}</div>
        )}
        {!skeleton && <XIcon name="chevron-right-extrabold" size="s" />}
      </div>
      <Donut
        series={series}
        format={format}
        width="70%"
        strokeWidth={4}
        centreText="100%"
        legend={titles}
        loading={skeleton}
      />
    </div>
  );
}
