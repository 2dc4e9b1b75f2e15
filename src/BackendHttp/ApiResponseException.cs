using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace BackendHttp;

/// <summary>The server answered with an error status.</summary>
public sealed class ApiResponseException(int statusCode, ApiCode code, string message) : Exception(message)
{
    /// <summary>The status of a save for which the player's account has no more room.</summary>
    public const int AccountIsFull = 507;

    public int StatusCode { get; } = statusCode;
    public ApiCode GrpcStatusCode { get; } = code;
    public bool IsUnauthenticated => StatusCode == 401 || GrpcStatusCode == ApiCode.Unauthenticated;

    internal static ApiResponseException From(HttpAnswer answer)
    {
        var body = ReadBody(answer.Text);
        var error = new ApiResponseException(
            answer.Status, (ApiCode?)body?.Code ?? ApiCode.Unknown, body?.Message ?? $"The server answered with status {answer.Status}.");
        foreach (var (name, value) in body?.Error as JObject ?? []) error.Data[name] = value?.ToString();
        return error;
    }

    static ApiErrorBody? ReadBody(string text)
    {
        try
        {
            return ApiJson.Read<ApiErrorBody>(text);
        }
        catch (JsonException)
        {
            // A proxy's error page; its status is all there is to report.
            return null;
        }
    }
}

/// <summary>The body of an error answer.</summary>
public sealed class ApiErrorBody
{
    [JsonProperty("code")] public int? Code { get; set; }
    [JsonProperty("message")] public string? Message { get; set; }
    [JsonProperty("error")] public JToken? Error { get; set; }
}

/// <summary>Why the server refused a call.</summary>
public enum ApiCode
{
    Unknown = 2,

    /// <summary>Also the answer to a storage write whose version is out of date.</summary>
    InvalidArgument = 3,
    NotFound = 5,
    AlreadyExists = 6,
    PermissionDenied = 7,
    ResourceExhausted = 8,
    Unimplemented = 12,
    Internal = 13,
    Unavailable = 14,
    Unauthenticated = 16,
}
