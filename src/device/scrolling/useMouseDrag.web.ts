import { useEffect, useEffectEvent } from 'react';

import { swallowClick } from '@/device/gestures/swallowClick';
import { nearestStop } from './snapOffsets';
import { softenEdges } from './softenEdges';
import type { useMouseDrag as phone } from './useMouseDrag';

/** A press that moves less is a click. */
const SLACK = 6;
const SETTLE_MS = 450;

function restingPlace(from: number, flick: number, rest: number | readonly number[]) {
  if (typeof rest === 'number') return Math.round(from / rest + flick) * rest;
  const index = nearestStop(rest, from);
  // Moves on to the neighbour when the way to it, with the flick added, is more than half done.
  const next = rest[index + Math.sign(flick)] ?? rest[index];
  const passed = (from - rest[index]) / (next - rest[index] || 1) + Math.abs(flick);
  return passed > 0.5 ? next : rest[index];
}

function letDrag(row: HTMLElement, findPlace: (from: number, flick: number) => number) {
  let from: { x: number; left: number } | undefined;
  let isDragging = false;
  let last = 0;
  let lastMove = 0;
  let snapping = '';

  const press = (event: PointerEvent) => {
    if (event.pointerType !== 'mouse' || event.button !== 0) return;
    from = { x: event.clientX, left: row.scrollLeft };
  };
  const move = (event: PointerEvent) => {
    if (!from || (!isDragging && Math.abs(event.clientX - from.x) < SLACK)) return;
    if (!isDragging) {
      isDragging = true;
      // The browser's snapping would pull the row back at every step of the drag.
      snapping = row.style.scrollSnapType === 'none' ? snapping : row.style.scrollSnapType;
      row.style.scrollSnapType = 'none';
      last = from.x;
    }
    lastMove = event.clientX - last;
    last = event.clientX;
    row.scrollLeft = from.left + from.x - event.clientX;
  };
  const release = () => {
    from = undefined;
    if (!isDragging) return;
    isDragging = false;
    swallowClick();
    // A flick goes on to the next item.
    const flick = -Math.sign(lastMove) * Math.min(Math.abs(lastMove) / 10, 0.5);
    // `scroll`, not `scrollTo`: react-native-web has replaced that one by React Native's, which takes other arguments.
    row.scroll({ left: findPlace(row.scrollLeft, flick), behavior: 'smooth' });
    setTimeout(() => {
      if (!isDragging) row.style.scrollSnapType = snapping;
    }, SETTLE_MS);
  };
  const keepPicture = (event: Event) => event.preventDefault();

  row.addEventListener('pointerdown', press);
  row.addEventListener('dragstart', keepPicture);
  window.addEventListener('pointermove', move);
  window.addEventListener('pointerup', release);
  return () => {
    row.removeEventListener('pointerdown', press);
    row.removeEventListener('dragstart', keepPicture);
    window.removeEventListener('pointermove', move);
    window.removeEventListener('pointerup', release);
  };
}

export const useMouseDrag = ((row, rest, enabled) => {
  const findPlace = useEffectEvent((from: number, flick: number) => restingPlace(from, flick, rest));
  useEffect(() => {
    const element = row.current?.getScrollableNode();
    if (!enabled || !(element instanceof HTMLElement)) return undefined;
    const releases = [letDrag(element, findPlace), softenEdges(element)];
    return () => releases.forEach((release) => release?.());
  }, [row, enabled]);
}) satisfies typeof phone;
