/** Drawings of goods, within 200 by 200. They are put together from the colours of a product's brand. */
export interface Colours {
  /**
   * The brand's hue at half lightness. Like the other three it is put into a double-quoted
   * attribute as it stands, so it must be a CSS colour without double quotes.
   */
  main: string;
  /**
   * The same hue as `main` at 36% lightness instead of 50%, so that lids, seams and caps stand out
   * from the body.
   */
  dark: string;
  /**
   * The one colour that depends on the variety. Goods drawn without it, such as `loaf`, `pouch`,
   * `beer` and `rolls`, look the same for all varieties of a brand.
   */
  accent: string;
  pale: string;
}

/**
 * Gives bare SVG elements; `drawProduct` puts the `svg` element around them and paints the shadow
 * on the ground first, so that the goods cover it.
 */
type Drawing = (colours: Colours) => string;

/**
 * Two attributes to place inside a tag. That tag must not set `fill` or `opacity` again, since XML
 * forbids an attribute twice.
 */
const SHINE = 'fill="#fff" opacity=".28"';

/** A label with a dot for the goods and two lines for the name. */
const label = (x: number, y: number, width: number, height: number, { accent, dark }: Colours) => `
  <rect x="${x}" y="${y}" width="${width}" height="${height}" rx="6" fill="#fff"/>
  <circle cx="${x + width / 2}" cy="${y + height * 0.36}" r="${Math.min(width, height) * 0.2}" fill="${accent}"/>
  <rect x="${x + width * 0.2}" y="${y + height * 0.66}" width="${width * 0.6}" height="5" rx="2.5" fill="${dark}"/>
  <rect x="${x + width * 0.3}" y="${y + height * 0.8}" width="${width * 0.4}" height="4" rx="2" fill="${dark}" opacity=".45"/>`;

/**
 * The point is where leaf and stalk meet: the stalk runs from 6 below it to 8 above, the leaf 26
 * to the right and 20 up.
 */
const leafOn = (x: number, y: number) =>
  `<path d="M${x} ${y}q4 -20 26 -20q-4 20 -26 20z" fill="#4d9a3f"/><path d="M${x} ${y + 6}v-14" stroke="#7a5230" stroke-width="5" stroke-linecap="round"/>`;

/**
 * The dark strips are the seams, 10 high at the top and the bottom. The label's dot gets the
 * radius min(64, 74) * 0.2 = 12.8 and its centre at y = 66 + 74 * 0.36 = 92.64.
 */
const bag: Drawing = (it) => `
  <path d="M52 34h96l6 12q-6 50 0 118l-6 12H52l-6 -12q6 -60 0 -118z" fill="${it.main}"/>
  <path d="M52 34h96l4 10H48zM48 166h104l-4 10H52z" fill="${it.dark}"/>
  <path d="M60 50q-4 54 0 110h10q-6 -54 0 -110z" ${SHINE}/>${label(68, 66, 64, 74, it)}`;

/**
 * Front, side and lid share the corner at 138,44, so they have to move together. The lid comes
 * after the front because its lower edge laps over it.
 */
const box: Drawing = (it) => `
  <path d="M46 52l92 -8v134H46z" fill="${it.main}"/><path d="M138 44l20 12v112l-20 10z" fill="${it.dark}"/>
  <path d="M46 52l92 -8l20 12l-94 6z" fill="${it.accent}"/>${label(58, 76, 68, 80, it)}`;

/**
 * Binds two fixed colours and gives a drawing that ignores those of the brand. The shade is half
 * transparent and takes on the tone of the skin beneath it.
 */
const fruit =
  (skin: string, shade: string): Drawing =>
  () =>
    `
  <path d="M100 62q44 -26 62 18q8 56 -34 92q-28 14 -56 0q-42 -36 -34 -92q18 -44 62 -18z" fill="${skin}"/>
  <path d="M140 60q20 10 20 44q-4 44 -36 70q46 -14 46 -74q-6 -38 -30 -40z" fill="${shade}" opacity=".5"/>
  <ellipse cx="66" cy="92" rx="9" ry="17" transform="rotate(18 66 92)" ${SHINE}/>${leafOn(100, 58)}`;

/**
 * Later elements cover earlier ones, so the order within a drawing matters. `satisfies` checks
 * each entry but keeps the exact names of the keys, which `Shape` needs; a type annotation would
 * widen them to `string`.
 */
export const shapes = {
  // The brand shows only in the band. It juts out past the straight sides of the crust, which
  // makes it look wrapped around the loaf.
  loaf: (it) => `
    <path d="M34 84q-6 -36 32 -38h74q34 4 28 38l-6 8v72q0 12 -12 12H52q-12 0 -12 -12V92z" fill="#c98a4b"/>
    <path d="M48 88q-6 -28 22 -28h62q26 0 22 28l-8 8v64H54V96z" fill="#f0cf9c"/>
    <path d="M34 122h132v34H34z" fill="${it.main}" opacity=".92"/>
    <rect x="58" y="131" width="84" height="7" rx="3.5" fill="#fff"/><rect x="74" y="143" width="52" height="5" rx="2.5" fill="#fff" opacity=".7"/>`,
  // The drips of the icing run back from right to left, and their widths 20 + 24 + 22 + 24 + 22 +
  // 22 add up to the 134 of its upper edge. Whoever widens one has to narrow another.
  cake: (it) => `
    <path d="M36 96l110 -30q24 6 24 30v8H36z" fill="#fff4e2"/><path d="M36 100h134v62q0 8 -8 8H44q-8 0 -8 -8z" fill="#e9b872"/>
    <path d="M36 128h134v14H36z" fill="${it.accent}"/><path d="M36 96h134v12q-10 14 -20 2q-12 18 -24 2q-12 12 -22 0q-12 16 -24 0q-10 12 -22 2q-10 10 -22 -2z" fill="${it.main}"/>
    <circle cx="134" cy="62" r="10" fill="#d53f3f"/><path d="M134 52q2 -12 12 -14" stroke="#4d9a3f" stroke-width="4" fill="none"/>`,
  box,
  bag,
  // Takes no colours, so it looks the same for every brand. Both yellow faces meet at 84,38 and
  // 166,150; the brown ends come last and cover the tips.
  banana: () => `
    <path d="M58 40q-14 88 86 118q18 2 22 -8q-70 -30 -82 -112z" fill="#f4c93a"/>
    <path d="M84 38q-2 74 82 112q6 -12 -4 -18q-52 -30 -62 -94z" fill="#e8b420"/>
    <path d="M56 42l4 -18h22l6 16z" fill="#8a6a2c"/><path d="M158 158l14 -4l2 -10l-8 -4z" fill="#6d5320"/>`,
  apple: fruit('#d6443c', '#a82c28'),
  orange: fruit('#f2932e', '#cf6c12'),
  // The shade is a half-transparent crescent along the right edge, so it follows the colour of the
  // skin.
  root: () => `
    <path d="M60 74q40 -34 84 0q34 40 -4 78q-40 34 -84 6q-36 -40 4 -84z" fill="#cf9a5b"/>
    <path d="M140 74q30 40 -8 80q-18 12 -36 14q52 12 72 -34q6 -36 -28 -60z" fill="#a87336" opacity=".5"/>
    <g fill="#8f5f2b" opacity=".6"><circle cx="82" cy="104" r="4"/><circle cx="118" cy="92" r="3"/><circle cx="104" cy="138" r="4"/><circle cx="74" cy="138" r="3"/></g>`,
  // The side veins mirror each other around x = 100, where the middle vein runs.
  leaf: () => `
    <path d="M100 176q-64 -14 -60 -70q-10 -34 26 -40q10 -34 42 -26q36 -6 40 28q28 12 16 44q2 56 -64 64z" fill="#5fae46"/>
    <path d="M100 174q-38 -16 -34 -62q6 -36 36 -48q34 12 34 50q2 44 -36 60z" fill="#8ccf6a"/>
    <path d="M100 172V84M100 130l-20 -20M100 130l20 -20M100 152l-18 -16M100 152l18 -16" stroke="#e8f6dc" stroke-width="5" fill="none" stroke-linecap="round"/>`,
  // Each spot of light sits 6 to the left of and 6 above the centre of its berry, as 60,78 does
  // for 66,84. Only the upper five berries have one; a berry and its spot move together.
  grape: () => `
    <g fill="#7d4aa5"><circle cx="66" cy="84" r="17"/><circle cx="100" cy="80" r="17"/><circle cx="134" cy="84" r="17"/><circle cx="82" cy="112" r="17"/><circle cx="117" cy="112" r="17"/><circle cx="100" cy="140" r="17"/><circle cx="100" cy="164" r="13"/></g>
    <g ${SHINE}><circle cx="60" cy="78" r="5"/><circle cx="94" cy="74" r="5"/><circle cx="128" cy="78" r="5"/><circle cx="76" cy="106" r="5"/><circle cx="111" cy="106" r="5"/></g>${leafOn(100, 62)}`,
  // `t` mirrors the curve before it, which makes each egg symmetrical. The rim is painted last,
  // from y = 122 to 134, to hide the flat undersides of the eggs at 126.
  egg: () => `
    <path d="M34 122h132l-10 46q-2 8 -10 8H54q-8 0 -10 -8z" fill="#8f9aa8"/>
    <g fill="#f3dcc2"><path d="M44 126q0 -44 20 -44t20 44z"/><path d="M80 126q0 -44 20 -44t20 44z"/><path d="M116 126q0 -44 20 -44t20 44z"/></g>
    <path d="M34 122h132l-3 12H37z" fill="#a9b3bf"/>`,
  // The bone is a pale disc with a smaller one on it in the red of the meat. If that red changes,
  // both places must.
  meat: () => `
    <rect x="28" y="70" width="144" height="104" rx="14" fill="#e3e6ea"/><rect x="36" y="78" width="128" height="88" rx="10" fill="#f4f5f7"/>
    <path d="M54 118q-4 -34 38 -32q52 -10 60 26q4 40 -42 44q-54 4 -56 -38z" fill="#c9423f"/>
    <path d="M62 118q4 -22 30 -20q40 -8 50 16" stroke="#f6d5cf" stroke-width="7" fill="none" stroke-linecap="round"/>
    <circle cx="120" cy="132" r="9" fill="#f6e7dc"/><circle cx="120" cy="132" r="4" fill="#c9423f"/>`,
  // The sausages are thick strokes with round ends. Without `fill="none"` on the group, each open
  // arc would also be filled with black down to its chord.
  sausage: () => `
    <g fill="none" stroke-linecap="round"><path d="M52 78q50 -34 98 0" stroke="#a83c2d" stroke-width="26"/><path d="M48 116q52 -34 104 0" stroke="#bf4a38" stroke-width="26"/><path d="M52 154q50 -34 98 0" stroke="#a83c2d" stroke-width="26"/>
    <path d="M60 70q40 -22 78 -2M56 108q44 -24 88 -2M60 146q40 -22 78 -2" stroke="#fff" opacity=".3" stroke-width="5"/></g>`,
  // The outline follows the coloured areas, which would otherwise cover its inner half. The faint
  // strip at the right comes last, to darken all colours beneath it alike.
  carton: (it) => `
    <path d="M60 62l14 -30h52l14 30z" fill="${it.pale}"/><path d="M72 22h56v12H72z" fill="${it.main}"/>
    <rect x="60" y="62" width="80" height="114" rx="3" fill="#fff"/><path d="M60 62h80v30q-40 24 -80 0z" fill="${it.main}"/>
    <path d="M60 150q40 -18 80 0v26H60z" fill="${it.accent}"/><rect x="76" y="112" width="48" height="8" rx="4" fill="${it.dark}"/>
    <path d="M60 62h80v114H60z" fill="none" stroke="#e3e6ea" stroke-width="2"/><path d="M126 62h14v114h-14z" fill="#111418" opacity=".06"/>`,
  // The lid's radius of 48 is half the body's width of 96, so its ends lie flush with the sides.
  // The shine ends at x = 66, just before the label begins at 68.
  can: (it) => `
    <rect x="52" y="50" width="96" height="122" rx="8" fill="${it.main}"/><ellipse cx="100" cy="50" rx="48" ry="12" fill="#cfd5dc"/><ellipse cx="100" cy="50" rx="38" ry="8" fill="#e9edf1"/>
    <path d="M52 164q48 18 96 0v8q-48 18 -96 0z" fill="#b9c1ca"/>${label(68, 78, 64, 74, it)}<rect x="58" y="66" width="8" height="98" ${SHINE}/>`,
  // The top and the front share the edge at y = 118. The hole in the top is a flat ellipse because
  // that face is seen at a slant.
  cheese: () => `
    <path d="M30 118L148 58q26 16 24 60z" fill="#ffd766"/><path d="M30 118h142v48q0 6 -6 6H36q-6 0 -6 -6z" fill="#f5bd36"/>
    <g fill="#dd9d1c"><circle cx="66" cy="146" r="11"/><circle cx="116" cy="140" r="8"/><circle cx="146" cy="156" r="7"/><ellipse cx="122" cy="94" rx="12" ry="7"/></g>`,
  // The band's corners follow the slanting wall: at y = 92 that is at 54 + 28 * 10 / 104, about
  // 57. The outline starts at y = 68, right below the lid.
  cup: (it) => `
    <path d="M54 64h92l-10 104q-1 8 -9 8H73q-8 0 -9 -8z" fill="#fff"/><path d="M57 92h86l-6 58H63z" fill="${it.main}"/>
    <circle cx="100" cy="116" r="15" fill="${it.accent}"/><rect x="80" y="137" width="40" height="5" rx="2.5" fill="#fff"/>
    <rect x="48" y="52" width="104" height="16" rx="7" fill="${it.accent}"/><path d="M54 68h92l-10 108H64z" fill="none" stroke="#e3e6ea" stroke-width="2"/>`,
  // The lid stands out 6 on either side of the tub. The two dots overlap, as their centres are
  // about 22 apart and their radii add up to 26.
  tub: (it) => `
    <path d="M34 80h132l-10 88q-1 8 -9 8H53q-8 0 -9 -8z" fill="${it.main}"/><rect x="28" y="62" width="144" height="22" rx="9" fill="${it.dark}"/>
    <path d="M36 96h128l-3 26q-60 20 -122 0z" fill="#fff" opacity=".9"/><circle cx="84" cy="110" r="13" fill="${it.accent}"/><circle cx="106" cy="106" r="13" fill="${it.pale}"/>
    <rect x="66" y="146" width="68" height="7" rx="3.5" fill="#fff"/>`,
  // Here the pale colour is the body and `main` only the collar and the band, the reverse of what
  // a reader may expect from `bag`.
  sack: (it) => `
    <path d="M54 44q46 14 92 0l8 16q-8 50 2 108q-56 18 -112 0q10 -58 2 -108z" fill="${it.pale}"/>
    <path d="M54 44q46 14 92 0l-4 -12q-42 10 -84 0z" fill="${it.main}"/><path d="M47 92q53 14 106 0l3 52q-56 16 -112 0z" fill="${it.main}"/>
    <circle cx="100" cy="114" r="15" fill="#fff"/><circle cx="100" cy="114" r="8" fill="${it.accent}"/><rect x="76" y="136" width="48" height="5" rx="2.5" fill="#fff"/>`,
  // The dark ends flare 8 beyond the body on both sides. The three discs have one centre, so the
  // largest has to be painted first.
  tube: (it) => `
    <rect x="24" y="74" width="152" height="72" rx="10" fill="${it.main}"/><path d="M24 78l-8 -6v76l8 -6zM176 78l8 -6v76l-8 -6z" fill="${it.dark}"/>
    <circle cx="138" cy="110" r="28" fill="#8a5a33"/><circle cx="138" cy="110" r="20" fill="#b07a48"/><circle cx="138" cy="110" r="8" fill="${it.accent}"/>
    <rect x="40" y="98" width="58" height="9" rx="4.5" fill="#fff"/><rect x="40" y="114" width="40" height="6" rx="3" fill="#fff" opacity=".7"/><rect x="32" y="80" width="136" height="6" rx="3" ${SHINE}/>`,
  // The picture on the front keeps its red and green whatever the brand is; only the pouch and its
  // seal change.
  pouch: (it) => `
    <path d="M60 40h80l10 124q-50 20 -100 0z" fill="${it.main}"/><path d="M58 32h84v16H58z" fill="${it.dark}"/>
    <circle cx="100" cy="96" r="25" fill="#d6443c"/><path d="M100 74q-12 -8 -16 -2q8 6 16 2q8 6 16 0q-6 -8 -16 0z" fill="#4d9a3f"/>
    <rect x="74" y="136" width="52" height="7" rx="3.5" fill="#fff"/><path d="M66 52q-4 56 -8 106l8 3q2 -60 8 -109z" ${SHINE}/>`,
  // The body lets a quarter of what is behind it through, including the shadow on the ground. The
  // label is opaque and exactly as wide as the body, from 60 to 140.
  bottle: (it) => `
    <path d="M86 44h28q2 22 18 36q8 10 8 26v60q0 12 -12 12H72q-12 0 -12 -12v-60q0 -16 8 -26q16 -14 18 -36z" fill="${it.accent}" opacity=".75"/>
    <rect x="84" y="22" width="32" height="20" rx="5" fill="${it.dark}"/><path d="M60 104h80v42H60z" fill="${it.main}"/>
    <rect x="74" y="115" width="52" height="8" rx="4" fill="#fff"/><rect x="84" y="129" width="32" height="5" rx="2.5" fill="#fff" opacity=".7"/><path d="M72 88q-4 8 -4 18v58h8v-60q0 -10 4 -18z" ${SHINE}/>`,
  // The slanting band begins and ends at the sides of the can, x = 58 and 142, so it must change
  // along with the body's width.
  drinkcan: (it) => `
    <path d="M66 40h68l8 16v104l-8 16H66l-8 -16V56z" fill="${it.main}"/><path d="M66 40h68l6 12H60zM60 164h80l-6 12H66z" fill="#cfd5dc"/>
    <path d="M58 124l84 -40v46l-84 34z" fill="${it.accent}"/><rect x="76" y="76" width="48" height="9" rx="4.5" fill="#fff"/><path d="M66 58h9v102h-9z" ${SHINE}/>`,
  // The glass stays brown for every brand, whose colours appear on the cap and the label.
  beer: (it) => `
    <path d="M88 40h24v30q0 10 10 18q10 10 10 24v52q0 12 -12 12H80q-12 0 -12 -12v-52q0 -14 10 -24q10 -8 10 -18z" fill="#7b4a1d"/>
    <rect x="85" y="24" width="30" height="18" rx="4" fill="${it.main}"/><path d="M68 108h64v46H68z" fill="${it.pale}"/>
    <circle cx="100" cy="126" r="11" fill="${it.main}"/><rect x="82" y="142" width="36" height="5" rx="2.5" fill="${it.dark}"/><path d="M78 100q-4 6 -4 14v50h7v-50q0 -8 3 -14z" ${SHINE}/>`,
  // The upper block ends at y = 154 and the lower one at 168, which leaves a strip of `main`
  // visible as the edge of the bar.
  soap: (it) => `
    <rect x="30" y="84" width="140" height="84" rx="22" fill="${it.main}"/><rect x="30" y="78" width="140" height="76" rx="22" fill="${it.accent}"/>
    <rect x="56" y="102" width="88" height="28" rx="14" fill="#fff" opacity=".85"/><rect x="72" y="112" width="56" height="8" rx="4" fill="${it.dark}"/>
    <g fill="#fff" stroke="${it.accent}" stroke-width="3"><circle cx="140" cy="58" r="13"/><circle cx="116" cy="44" r="8"/><circle cx="160" cy="36" r="6"/></g>`,
  // The shine's straight side lies at x = 68, where the label begins, so moving the label opens a
  // gap or hides part of the shine.
  lotion: (it) => `
    <path d="M66 70h68q10 6 10 20v74q0 12 -12 12H68q-12 0 -12 -12V90q0 -14 10 -20z" fill="${it.main}"/><rect x="80" y="32" width="40" height="38" rx="6" fill="${it.dark}"/>
    ${label(68, 92, 64, 70, it)}<path d="M62 88q-2 40 0 78h6V82z" ${SHINE}/>`,
  // Two things in one picture: the tube above, and below it, from y = 140, the carton it is sold
  // in.
  paste: (it) => `
    <path d="M36 92l112 -14v52L36 118q-6 -13 0 -26z" fill="#fff" stroke="#e3e6ea" stroke-width="2"/><path d="M60 89l64 -8v46l-64 -6z" fill="${it.main}"/>
    <rect x="148" y="84" width="26" height="40" rx="6" fill="${it.dark}"/><rect x="72" y="99" width="42" height="8" rx="4" fill="#fff"/><rect x="30" y="140" width="140" height="34" rx="5" fill="${it.main}"/><rect x="46" y="152" width="74" height="9" rx="4.5" fill="#fff"/><rect x="136" y="140" width="34" height="34" rx="5" fill="${it.accent}"/>`,
  // The three strokes fan out around y = 42, the height of the nozzle's tip at 138,42. The label
  // is narrower than on other goods, to leave a margin of 10 on both sides.
  spray: (it) => `
    <rect x="64" y="72" width="72" height="104" rx="12" fill="${it.main}"/><path d="M74 72q0 -18 14 -22h24q14 4 14 22z" fill="${it.pale}"/><path d="M84 30h42l12 12H96v10H84z" fill="${it.dark}"/>
    <path d="M142 34l16 -6M142 42h18M142 50l16 6" stroke="${it.accent}" stroke-width="4" stroke-linecap="round"/>${label(74, 96, 52, 62, it)}`,
  // The band spans y = 100 to 136 and so covers the gap between the rows at 114 to 118, holding
  // the four rolls together. Only the upper two show their ends.
  rolls: (it) => `
    <g fill="#fff" stroke="#d5dae0" stroke-width="2"><rect x="32" y="58" width="66" height="56" rx="6"/><rect x="102" y="58" width="66" height="56" rx="6"/><rect x="32" y="118" width="66" height="56" rx="6"/><rect x="102" y="118" width="66" height="56" rx="6"/></g>
    <g fill="#eef1f4"><ellipse cx="65" cy="60" rx="33" ry="9"/><ellipse cx="135" cy="60" rx="33" ry="9"/></g><g fill="#c9ab84"><ellipse cx="65" cy="60" rx="11" ry="4"/><ellipse cx="135" cy="60" rx="11" ry="4"/></g>
    <path d="M28 100h144v36H28z" fill="${it.main}" opacity=".93"/><rect x="62" y="110" width="76" height="8" rx="4" fill="#fff"/><rect x="80" y="123" width="40" height="5" rx="2.5" fill="#fff" opacity=".7"/>`,
  // The opening of the handle is painted white, not cut out, so it stays white on a coloured page.
  jug: (it) => `
    <path d="M76 48h32l30 26q10 8 10 22v68q0 12 -12 12H64q-12 0 -12 -12V96q0 -14 8 -22z" fill="${it.main}"/><path d="M118 74l18 14q4 4 4 12v16q-22 -2 -22 -22z" fill="#fff"/>
    <rect x="74" y="26" width="36" height="24" rx="5" fill="${it.accent}"/>${label(64, 108, 60, 58, it)}`,
} satisfies Record<string, Drawing>;

/**
 * Follows from the table, so a new drawing extends it by itself. `drawProduct` has no fallback for
 * other names.
 */
export type Shape = keyof typeof shapes;
