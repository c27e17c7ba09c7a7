/*
 * Builds a closed carton by painting two walls, a lid, a strip in the ink's main colour and a pale
 * label, later shapes covering earlier ones.
 */
import { dark, light } from './ink.ts';
import { path, shadow, type Drawing } from './shapes.ts';

export const parcel: Drawing = ink => {
  const board = ink.pick(['#d3a56f', '#c8965d', '#dcb485']);
  return shadow(ink, 300, 440, 200) + path('M120 220L300 280V480L120 410z', ink.face(board)) + path('M480 220L300 280V480L480 410z', dark(board, 0.22)) +
    path('M120 220L300 164L480 220L300 280z', light(board, 0.25)) + path('M196 196L378 254V300L350 310V263L168 205z', ink.main) +
    path('M150 330l70 25v46l-70 -26z', '#fffaf0');
};
