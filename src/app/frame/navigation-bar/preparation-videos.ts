import { Injectable, inject, signal } from '@angular/core';
import { FramedVideo, VideoPlayers } from '../../core/navigation/video-players';
import { productShape } from '../../core/records/record-shapes';
import { ServiceRequests } from '../../core/requests/service-requests';
import { firstOf } from '../../core/records/shapes';

/** The videos behind Gorvella's "HOW TO PREPARE": those of the catalogue's first product, by id. */
@Injectable()
export class PreparationVideos {
  private readonly players = inject(VideoPlayers);
  private readonly services = inject(ServiceRequests);

  /** Nothing while there is no product. */
  readonly videos = signal<readonly FramedVideo[] | undefined>(undefined);
  /** The one in the dialog. */
  readonly gorvellaVideo = signal<FramedVideo | undefined>(undefined);

  async getAllProducts(): Promise<void> {
    const answer = await this.services.ask(
      'GET_ALL_PRODUCTS',
      {
        user_id: null,
        extras: {
          find: {},
          pagination: true,
          paginationDetails: { limit: 1, pagesize: 20 },
          sorting: true,
          sortingDetails: { sortfield: 'id', sortorder: -1 },
        },
      },
      { read: firstOf(productShape), onFailure: 'quiet' },
    );
    if (answer.ok && answer.data) this.videos.set(this.players.framed(answer.data.videos));
  }
}
