/*
 * Fetches the PDF of a certificate as raw bytes, with the user's token and, if there is one, the
 * member id in the headers.
 */
import type { Id } from '@/core/model/records/common';
import { getApiUrl } from '@/core/store/request/apiClient';

interface CertificateOptions {
  readonly ruleId: Id;
  readonly token?: string;
  readonly ownerMemberId?: Id | null;
}

/** The service's requests read texts; this answer is a file. */
export const fetchCertificate = async ({
  ruleId,
  token,
  ownerMemberId,
}: CertificateOptions): Promise<ArrayBuffer> => {
  const answer = await fetch(`${getApiUrl()}/user/badges/${encodeURIComponent(ruleId)}/certification.pdf`, {
    headers: {
      Authorization: `Bearer ${token}`,
      ...(ownerMemberId && { 'x-tavolen-owner-member-id': ownerMemberId }),
    },
  });
  // A successful status is not enough: an answer of another type, such as JSON, would otherwise be
  // saved under a name ending in .pdf.
  if (!answer.ok || !answer.headers.get('content-type')?.includes('application/pdf'))
    throw new Error(`No certificate came: ${answer.status}`);
  return answer.arrayBuffer();
};
