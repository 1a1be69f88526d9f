/** What the colours of the three bars say; the last depends on the goal. */
export const GOAL_COLORS = {
  reached: '#FF953B',
  due: '#4A96FF',
  above: '#11A279',
  below: '#DD4242',
};
