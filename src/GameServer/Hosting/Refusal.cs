/*
 * Builds the exceptions with which calls are turned down, so that a kind of refusal has its HTTP
 * status and ApiCode in one place. The factories throw nothing themselves: the caller must write
 * throw, as PatientStore does when it turns a database error into Unavailable. Require differs,
 * for it throws by itself and otherwise hands its text back, so it can stand within an expression.
 */
namespace Brimvale.GameServer;

/// <summary>The errors that endpoints throw; the client receives them as they are.</summary>
static class Refusal
{
    public static ApiResponseException Invalid(string message) => new(400, ApiCode.InvalidArgument, message);
    public static ApiResponseException Unauthenticated(string message) => new(401, ApiCode.Unauthenticated, message);
    public static ApiResponseException NotYours() => new(403, ApiCode.PermissionDenied, "That belongs to another player.");
    public static ApiResponseException Forbidden(string message) => new(403, ApiCode.PermissionDenied, message);
    public static ApiResponseException NotFound(string message) => new(404, ApiCode.NotFound, message);
    public static ApiResponseException Taken(string message) => new(409, ApiCode.AlreadyExists, message);
    public static ApiResponseException TooLarge() => new(413, ApiCode.ResourceExhausted, "The request is too large.");
    public static ApiResponseException TooOften(string message) => new(429, ApiCode.ResourceExhausted, message);
    /// <summary>
    /// TooLarge and TooOften carry the same ApiCode, so only the status or the message can tell a
    /// client which of them it got.
    /// </summary>
    public static ApiResponseException AccountIsFull(string message) =>
        new(ApiResponseException.AccountIsFull, ApiCode.ResourceExhausted, message);
    public static ApiResponseException Unavailable(string message = "The server's database does not answer.") =>
        new(503, ApiCode.Unavailable, message);
    /// <summary>
    /// Goes through Unavailable, so a full server answers 503 just as an absent database does.
    /// </summary>
    public static ApiResponseException Busy() => Unavailable("The server has too much to carry. Try again in a moment.");
    public static ApiResponseException Unimplemented() => new(501, ApiCode.Unimplemented, "This server does not offer that call.");

    /// <summary>The text, if it is there, of a sensible length and free of control characters.</summary>
    public static string Require(string? text, string what, int shortest = 1, int longest = 128) =>
        text != null && text.Length >= shortest && text.Length <= longest && !text.Any(char.IsControl)
            ? text
            : throw Invalid($"The {what} must have {shortest} to {longest} characters.");
}
