/*
 * Calls for probing the server and the JSON mapping: each builds an ApiCall and hands it to Send,
 * and only echo and version add the server key.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    public Task<Empty> ReadinessAsync() => Send<Empty>(ApiCall.Get("/readiness"));

    public Task<CodegenEchoMessage> CodeGenEchoAsync(CodegenEchoMessage request) =>
        Send<CodegenEchoMessage>(ApiCall.Post("/v2/codegen/echo").WithBody(request));

    public Task<Empty> CodegenAsync(GenericRpcMessageContainer request) =>
        Send<Empty>(ApiCall.Post("/v2/codegen/ignore").WithBody(request));

    /// <summary>
    /// The duration travels in the query, not in a body, so a null request throws here, before
    /// there is a task to await.
    /// </summary>
    public Task<Empty> SleepAsync(SleepReq request) => Send<Empty>(ApiCall.Get("/v2/debug/sleep").Query("duration", request.Duration));

    public Task<EchoResponse> EchoAsync() => Send<EchoResponse>(ApiCall.Get("/v2/echo").WithServerKey());

    public Task<Empty> StopHammertimeAsync() => Send<Empty>(ApiCall.Get("/v2/hammertime"));

    public Task<ServerTime> ServerTimeAsync() => Send<ServerTime>(ApiCall.Get("/v2/server_time"));

    public Task<StringValue> VersionAsync() => Send<StringValue>(ApiCall.Get("/v2/version").WithServerKey());
}
