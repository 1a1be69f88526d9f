/** The colours of the three bars. That of the projection is `above` or `below`, by the goal. */
export const GOAL_COLORS = {
  reached: '#FF953B',
  dueByNow: '#4A96FF',
  above: '#11A279',
  below: '#DD4242',
};
