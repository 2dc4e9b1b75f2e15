/*
 * Maps each account operation to one HTTP call. A method describes the call with ApiCall and hands
 * it to Send, which returns the parsed answer, or to OpenSession, which also makes the answer the
 * client's current Session. Calls marked WithServerKey work without a session; the others throw
 * InvalidOperationException if none is assigned, and go out with its bearer token. So a caller
 * authenticates or assigns a session first, then uses the rest.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    public Task<Account> GetAccountAsync() => Send<Account>(ApiCall.Get("/v2/account"));

    /// <summary>
    /// Null members of the request are left out of the body, so the server sees only the members
    /// that were set.
    /// </summary>
    public Task<Empty> UpdateAccountAsync(UpdateAccountRequest request) => Send<Empty>(ApiCall.Put("/v2/account").WithBody(request));

    /// <summary>
    /// The id is part of the path, so it must be escaped: "a/b" becomes "a%2Fb" and stays one
    /// segment. A null id leaves the path ending in a slash. No body is sent.
    /// </summary>
    public Task<ZarnokAccount> AssociateZarnokIdAsync(ZarnokId request) =>
        Send<ZarnokAccount>(ApiCall.Put($"/v2/account/associate_zarnok_id/{ParseForUrl(request.Id)}"));

    /// <summary>
    /// Only the Account part is the body; Create goes into the query, and is absent there when
    /// null. A null Account sends no body.
    /// </summary>
    public Task<Session> AuthenticateAppleAsync(AuthenticateAppleRequest request) =>
        OpenSession(ApiCall.Post("/v2/account/authenticate/apple")
            .WithServerKey()
            .Query("create", request.Create)
            .WithBody(request.Account));

    /// <summary>
    /// With Create true, UtcOffset 3600 and the two texts null, the query is
    /// create=true&amp;utc_offset=3600&amp; and the body holds just the device id.
    /// </summary>
    public Task<Session> AuthenticateDeviceAsync(AuthenticateDeviceRequest request) =>
        OpenSession(ApiCall.Post("/v2/account/authenticate/device")
            .WithServerKey()
            .Query("create", request.Create)
            .Query("zarnok_id", request.ZarnokId)
            .Query("utc_offset", request.UtcOffset)
            .Query("install_source", request.InstallSource)
            .WithBody(request.Account));

    public Task<Session> AuthenticateEmailAsync(AuthenticateEmailRequest request) =>
        OpenSession(ApiCall.Post("/v2/account/authenticate/email")
            .WithServerKey()
            .Query("create", request.Create)
            .WithBody(request.Account));

    public Task<Session> AuthenticateFacebookAsync(AuthenticateFacebookRequest request) =>
        OpenSession(ApiCall.Post("/v2/account/authenticate/facebook")
            .WithServerKey()
            .Query("create", request.Create)
            .Query("sync", request.Sync)
            .WithBody(request.Account));

    public Task<Session> AuthenticateGoogleAsync(AuthenticateGoogleRequest request) =>
        OpenSession(ApiCall.Post("/v2/account/authenticate/google")
            .WithServerKey()
            .Query("create", request.Create)
            .WithBody(request.Account));

    /// <summary>
    /// Unlike its siblings, this sends the whole request as the body, so create is a JSON member
    /// here and not a query parameter.
    /// </summary>
    public Task<Session> AuthenticateGoogleWithCodeAsync(AuthenticateGoogleWithCodeRequest request) =>
        OpenSession(ApiCall.Post("/v2/account/authenticate/google/code").WithServerKey().WithBody(request));

    /// <summary>
    /// Goes through Send, so the Session property keeps its value afterwards; AssignSession(null)
    /// clears it.
    /// </summary>
    public Task<DeleteAccountResponse> DeleteAccountAsync(DeleteAccountRequest request) =>
        Send<DeleteAccountResponse>(ApiCall.Post("/v2/account/delete").WithBody(request));

    public Task<Empty> LinkAppleAsync(AccountApple request) => Send<Empty>(ApiCall.Post("/v2/account/link/apple").WithBody(request));

    public Task<Empty> LinkDeviceAsync(AccountDevice request) => Send<Empty>(ApiCall.Post("/v2/account/link/device").WithBody(request));

    public Task<Empty> LinkEmailAsync(AccountEmail request) => Send<Empty>(ApiCall.Post("/v2/account/link/email").WithBody(request));

    /// <summary>
    /// Split like the authentication calls: sync in the query, the Facebook token in the body. It
    /// runs under the current session and does not replace it.
    /// </summary>
    public Task<Empty> LinkFacebookAsync(LinkFacebookRequest request) =>
        Send<Empty>(ApiCall.Post("/v2/account/link/facebook").Query("sync", request.Sync).WithBody(request.Account));

    public Task<Empty> LinkGoogleAsync(AccountGoogle request) => Send<Empty>(ApiCall.Post("/v2/account/link/google").WithBody(request));

    public Task<Empty> LinkGoogleWithCodeAsync(LinkGoogleWithCodeRequest request) =>
        Send<Empty>(ApiCall.Post("/v2/account/link/google/code").WithBody(request));

    /// <summary>
    /// Two accounts are named by two tokens: the current session's in the header, the other
    /// account's in the body. The current Session is not replaced by the answer.
    /// </summary>
    public Task<MergeAccountResponse> MergeAccountAsync(MergeAccountRequest request) =>
        Send<MergeAccountResponse>(ApiCall.Post("/v2/account/merge").WithBody(request));

    /// <summary>
    /// Uses the server key, so it works when the session's own token is no longer accepted. Send
    /// returns early for such calls and never runs reAuthenticate for them, which lets a
    /// reAuthenticate callback call this without looping. On success the new tokens replace
    /// Session.
    /// </summary>
    public Task<Session> SessionRefreshAsync(SessionRefreshRequest request) =>
        OpenSession(ApiCall.Post("/v2/account/session/refresh").WithServerKey().WithBody(request));

    public Task<Empty> UnlinkAppleAsync(AccountApple request) => Send<Empty>(ApiCall.Post("/v2/account/unlink/apple").WithBody(request));

    public Task<Empty> UnlinkDeviceAsync(AccountDevice request) => Send<Empty>(ApiCall.Post("/v2/account/unlink/device").WithBody(request));

    public Task<Empty> UnlinkEmailAsync(AccountEmail request) => Send<Empty>(ApiCall.Post("/v2/account/unlink/email").WithBody(request));

    public Task<Empty> UnlinkFacebookAsync(AccountFacebook request) =>
        Send<Empty>(ApiCall.Post("/v2/account/unlink/facebook").WithBody(request));

    public Task<Empty> UnlinkGoogleAsync(AccountGoogle request) => Send<Empty>(ApiCall.Post("/v2/account/unlink/google").WithBody(request));

    /// <summary>
    /// Same escaping as in AssociateZarnokIdAsync, but with the DELETE verb.
    /// </summary>
    public Task<ZarnokAccount> UnlinkZarnokIdAsync(ZarnokId request) =>
        Send<ZarnokAccount>(ApiCall.Delete($"/v2/account/unlink_zarnok_id/{ParseForUrl(request.Id)}"));

    /// <summary>
    /// Runs under the current session, as does the verifying call below; the two login calls after
    /// them use the server key, since there need be no session yet.
    /// </summary>
    public Task<Empty> LinkEmailRequestCodeAsync(LinkEmailRequestCodeRequest request) =>
        Send<Empty>(ApiCall.Post("/v2/link/email/get_code").WithBody(request));

    public Task<Empty> LinkEmailVerifyCodeAsync(LinkEmailVerifyCodeRequest request) =>
        Send<Empty>(ApiCall.Post("/v2/link/email/verify_code").WithBody(request));

    public Task<Empty> AuthenticateEmailRequestCodeAsync(AuthenticateEmailRequestCodeRequest request) =>
        Send<Empty>(ApiCall.Post("/v2/login/email/get_code").WithServerKey().WithBody(request));

    /// <summary>
    /// Of the four email code calls, only this one opens a session.
    /// </summary>
    public Task<Session> AuthenticateEmailVerifyCodeAsync(AuthenticateEmailVerifyCodeRequest request) =>
        OpenSession(ApiCall.Post("/v2/login/email/verify_code").WithServerKey().WithBody(request));

    /// <summary>
    /// The path's third segment is "session", which CarriesSecrets does not list, so the Logger
    /// gets this body and answer in full. The same holds for the "user" calls below.
    /// </summary>
    public Task<OnSessionInitResp> OnSessionInitAsync(OnSessionInitReq request) =>
        Send<OnSessionInitResp>(ApiCall.Post("/v2/session/init").WithBody(request));

    public Task<GetUserClientAttributesResp> GetUserClientAttributesAsync(GetUserClientAttributesReq request) =>
        Send<GetUserClientAttributesResp>(ApiCall.Post("/v2/user/client/attributes").WithBody(request));

    public Task<DeleteUserClientAttributesResp> DeleteUserClientAttributesAsync(DeleteUserClientAttributesReq request) =>
        Send<DeleteUserClientAttributesResp>(ApiCall.Post("/v2/user/client/attributes/delete").WithBody(request));

    public Task<GetUserLastActiveTimeResp> GetUserLastActiveTimeAsync(GetUserLastActiveTimeReq request) =>
        Send<GetUserLastActiveTimeResp>(ApiCall.Post("/v2/user/last_active_time").WithBody(request));
}
