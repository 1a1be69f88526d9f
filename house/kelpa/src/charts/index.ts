export { XBarGraph } from './XBarGraph';
export { XGaugeGraph } from './XGaugeGraph';
