import type { NextFunction, Request, Response } from 'express';

const HEADERS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, HEAD, POST, PUT, PATCH, DELETE',
  'Access-Control-Max-Age': '600',
  // "*" would not cover `authorization`. The last two belong into answers, but some clients send them with their calls.
  'Access-Control-Allow-Headers':
    'authorization, apikey, appversion, os, content-type, access-control-allow-origin, accesscontrolalloworigin',
};

/** A phone build, or the app on another port, calls from another origin. */
export function crossOrigin(request: Request, response: Response, next: NextFunction): void {
  response.set(HEADERS);
  if (request.method === 'OPTIONS') response.status(204).end();
  else next();
}
