import { XBox, XIcon, XText } from '@team_tovi/kelpa';
import { ICONS, SYMBOLS } from '../src/icon/names';
import { XSymbol } from '../src/icon/XIcon';

const grid = { display: 'grid', gridTemplateColumns: 'repeat(4, 1fr)', gap: 12 };
/** Smaller than any text of the kit: some of the names are long. */
const small = { fontSize: 10 };

/** All icons and pictograms of the kit with their names, on `/gallery`. */
export default function Icons() {
  return (
    <>
      <h2>XIcon</h2>
      <XBox orientation="horizontal" gap="m">
        {(['xs', 's', 'm', 'l', 'xl'] as const).map((size) => (
          <XIcon key={size} name="scan-outline" size={size} color="sky-blue" />
        ))}
      </XBox>
      <div style={grid}>
        {Object.keys(ICONS).map((name) => (
          <XBox key={name} gap="xs" horizontalAlign="center">
            <XIcon name={name} />
            <XText fontSize={12} textAlign="center" style={small}>
              {name}
            </XText>
          </XBox>
        ))}
      </div>
      <h2>Pictogramas</h2>
      <div style={grid}>
        {Object.keys(SYMBOLS).map((name) => (
          <XBox key={name} gap="xs" horizontalAlign="center">
            <XSymbol name={name} size="xl" />
            <XText fontSize={12} textAlign="center" style={small}>
              {name}
            </XText>
          </XBox>
        ))}
      </div>
    </>
  );
}
