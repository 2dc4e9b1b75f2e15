/*
 * Holds the JSON shapes for deleting, linking and merging accounts, refreshing a session, and the
 * email code calls. They are sent whole as the body, except LinkFacebookRequest, whose Sync goes
 * into the query.
 */
using Newtonsoft.Json;

namespace BackendHttp;

/// <summary>
/// Without members it is still written, as {}, so the call does have a body.
/// </summary>
public sealed class DeleteAccountRequest;

public sealed class DeleteAccountResponse;

public sealed class LinkFacebookRequest
{
    [JsonProperty("account")] public AccountFacebook? Account { get; set; }
    [JsonProperty("sync")] public bool? Sync { get; set; }
}

public sealed class LinkGoogleWithCodeRequest
{
    [JsonProperty("code")] public string? Code { get; set; }
}

/// <summary>
/// The token belongs to the other account; the current one is named by the session in the header.
/// </summary>
public sealed class MergeAccountRequest
{
    [JsonProperty("from_account_session_token")] public string? FromAccountSessionToken { get; set; }
}

public sealed class MergeAccountResponse
{
    [JsonProperty("account")] public Account? Account { get; set; }
}

public sealed class SessionRefreshRequest
{
    [JsonProperty("token")] public string? Token { get; set; }
}

public sealed class LinkEmailRequestCodeRequest
{
    [JsonProperty("email")] public string? Email { get; set; }
}

public sealed class LinkEmailVerifyCodeRequest
{
    [JsonProperty("email")] public string? Email { get; set; }
    [JsonProperty("code")] public string? Code { get; set; }
}

public sealed class AuthenticateEmailRequestCodeRequest
{
    [JsonProperty("email")] public string? Email { get; set; }
    /// <summary>
    /// A plain bool, so false is written too; a null bool? would be left out.
    /// </summary>
    [JsonProperty("create")] public bool Create { get; set; }
}

public sealed class AuthenticateEmailVerifyCodeRequest
{
    [JsonProperty("email")] public string? Email { get; set; }
    [JsonProperty("code")] public string? Code { get; set; }
    [JsonProperty("create")] public bool Create { get; set; }
}
