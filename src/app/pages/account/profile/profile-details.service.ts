import { Injectable } from '@angular/core';

/** Posts to a service that expects an authorization header, even one without a token. Not used by the app. */
@Injectable({ providedIn: 'root' })
export class ProfileDetailsService {
  async getall(body: object, url: string): Promise<unknown> {
    const headers = { 'Content-Type': 'application/json', authorization: 'Bearer ' };
    const response = await fetch(url, { method: 'POST', headers, body: JSON.stringify(body), credentials: 'omit' });
    if (!response.ok) throw new Error(`The service did not answer the request (status ${response.status})`);
    return response.json();
  }

  performActionButtons(body: object, url: string): Promise<unknown> {
    return this.getall(body, url);
  }
}
