/*
 * Checks that a link is rebuilt as a listed player's address plus the video's id, or refused.
 */
import { playerUrl } from './video-players';

/**
 * The last player is listed but comes by plain http from another host, so its videos are refused
 * all the same.
 */
const players = ['https://player.example/embed/', 'http://127.0.0.1:9518/video/', 'http://plain.example/embed/'];

it.each([
  ['https://player.example/embed/a-B_3', 'https://player.example/embed/a-B_3'],
  [' HTTPS://Player.example/embed/abc?list=other/x#t ', 'https://player.example/embed/abc'],
  ['http://127.0.0.1:9518/video/7', 'http://127.0.0.1:9518/video/7'],
  ['http://player.example/embed/abc', undefined],
  ['http://plain.example/embed/abc', undefined],
  ['https://player.example.evil.example/embed/abc', undefined],
  ['https://player.example@evil.example/embed/abc', undefined],
  ['https://player.example/embed/../redirect', undefined],
  ['https://player.example/embed/a%2Fb', undefined],
  ['https://player.example/embed/', undefined],
  ['javascript:alert(1)//https://player.example/embed/abc', undefined],
  ['data:text/html,<script>alert(1)</script>', undefined],
  [undefined, undefined],
])('frames %s as %s', (link, framed) => {
  expect(playerUrl(link, players)).toBe(framed);
});
