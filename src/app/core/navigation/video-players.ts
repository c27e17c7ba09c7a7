import { Injectable, inject } from '@angular/core';
import { DomSanitizer, SafeResourceUrl } from '@angular/platform-browser';
import { VideoRecord } from '../records/records';
import { Store } from '../shop/store';
import { webUrl } from './safe-url';

export interface FramedVideo extends VideoRecord {
  readonly safeLink: SafeResourceUrl;
}

/** Only a page that comes by https, or from this machine, cannot be altered on its way. */
const comesSafely = /^(https:|http:\/\/(127\.0\.0\.1|localhost)[:/])/;

/** The page of the listed player that a link names, built from the video's id: the rest of the link is dropped. */
export function playerUrl(link: unknown, players: readonly string[]): string | undefined {
  const page = webUrl(link)?.split(/[?#]/, 1)[0] ?? '';
  const [, player, id] = /^(.+\/)([\w-]+)$/.exec(page) ?? [];
  return players.includes(player) && comesSafely.test(player) ? player + id : undefined;
}

/** Says which videos may stand in a frame. */
@Injectable({ providedIn: 'root' })
export class VideoPlayers {
  private readonly players = inject(Store).environment.videoPlayers ?? [];
  private readonly sanitizer = inject(DomSanitizer);

  /** A video that no listed player shows counts as missing. */
  framed(videos: readonly VideoRecord[] = []): FramedVideo[] {
    return videos.flatMap((video) => {
      const link = playerUrl(video.link, this.players);
      return link ? { ...video, link, safeLink: this.sanitizer.bypassSecurityTrustResourceUrl(link) } : [];
    });
  }
}
