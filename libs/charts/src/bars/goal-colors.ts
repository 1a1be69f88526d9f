/**
 * The colours of the three bars: what is reached, what is due by now, and what is expected. The last one depends on the
 * goal.
 */
export const GOAL_COLORS = {
  reached: '#FF953B',
  dueByNow: '#4A96FF',
  above: '#11A279',
  below: '#DD4242',
};
