/*
 * Holds what the authentication calls send and the Session they get back. In most requests only
 * Account becomes the JSON body, while the members beside it are copied into the query string by
 * BackendHttpClient; AuthenticateGoogleWithCodeRequest is the one sent whole. A new member beside
 * Account therefore reaches the server only if the client method adds it to the query.
 */
using Newtonsoft.Json;

namespace BackendHttp;

public sealed class AuthenticateAppleRequest
{
    [JsonProperty("account")] public AccountApple? Account { get; set; }
    [JsonProperty("create")] public bool? Create { get; set; }
}

public sealed class AccountApple
{
    [JsonProperty("token")] public string? Token { get; set; }
}

/// <summary>
/// OpenSession builds the client's current session from Token, RefreshToken and Created, and throws
/// if no session can be restored from them.
/// </summary>
public sealed class Session
{
    [JsonProperty("created")] public bool Created { get; set; }
    [JsonProperty("token")] public string? Token { get; set; }
    [JsonProperty("refresh_token")] public string? RefreshToken { get; set; }
    [JsonProperty("user_id")] public string? UserId { get; set; }
}

/// <summary>
/// A null Create, ZarnokId or InstallSource is left out of the query, but UtcOffset is a plain int
/// and is sent even when it is 0, as utc_offset=0.
/// </summary>
public sealed class AuthenticateDeviceRequest
{
    [JsonProperty("account")] public AccountDevice? Account { get; set; }
    [JsonProperty("create")] public bool? Create { get; set; }
    [JsonProperty("zarnok_id")] public string? ZarnokId { get; set; }
    [JsonProperty("utc_offset")] public int UtcOffset { get; set; }
    [JsonProperty("install_source")] public string? InstallSource { get; set; }
}

public sealed class AuthenticateEmailRequest
{
    [JsonProperty("account")] public AccountEmail? Account { get; set; }
    [JsonProperty("create")] public bool? Create { get; set; }
}

public sealed class AccountEmail
{
    [JsonProperty("email")] public string? Email { get; set; }
    [JsonProperty("password")] public string? Password { get; set; }

    /// <summary>A <see cref="BackendHttp.FormerSession"/>, if there is one.</summary>
    [JsonProperty("former_session")] public string? FormerSession { get; set; }
}

public sealed class AuthenticateFacebookRequest
{
    [JsonProperty("account")] public AccountFacebook? Account { get; set; }
    [JsonProperty("create")] public bool? Create { get; set; }
    [JsonProperty("sync")] public bool? Sync { get; set; }
}

public sealed class AccountFacebook
{
    [JsonProperty("token")] public string? Token { get; set; }
}

public sealed class AuthenticateGoogleRequest
{
    [JsonProperty("account")] public AccountGoogle? Account { get; set; }
    [JsonProperty("create")] public bool? Create { get; set; }
}

public sealed class AccountGoogle
{
    [JsonProperty("token")] public string? Token { get; set; }
}

/// <summary>
/// Has no Account: code and create both travel in the body.
/// </summary>
public sealed class AuthenticateGoogleWithCodeRequest
{
    [JsonProperty("code")] public string? Code { get; set; }
    [JsonProperty("create")] public bool? Create { get; set; }
}
