/*
 * Maps the feature instance operations to HTTP calls: listing instances, managing their configs,
 * and the debug calls. All of them, reads included, are POSTs with the whole request as JSON body,
 * sent under the current session, so one must be assigned first.
 */
namespace BackendHttp;

public sealed partial class BackendHttpClient
{
    public Task<FeatureInstanceDeleteConfigResp> FeatureInstanceDeleteConfigAsync(FeatureInstanceDeleteConfigReq request) =>
        Send<FeatureInstanceDeleteConfigResp>(ApiCall.Post("/v2/feature_instances/configs/delete").WithBody(request));

    /// <summary>
    /// A null FeatureId is left out of the body, which is then {}.
    /// </summary>
    public Task<FeatureInstanceGetConfigsResp> FeatureInstanceGetConfigsAsync(FeatureInstanceGetConfigsReq request) =>
        Send<FeatureInstanceGetConfigsResp>(ApiCall.Post("/v2/feature_instances/configs/get").WithBody(request));

    public Task<FeatureInstanceUpsertConfigResp> FeatureInstanceUpsertConfigAsync(FeatureInstanceUpsertConfigReq request) =>
        Send<FeatureInstanceUpsertConfigResp>(ApiCall.Post("/v2/feature_instances/configs/upsert").WithBody(request));

    public Task<FeatureInstanceDebugEndResp> FeatureInstanceDebugEndAsync(FeatureInstanceDebugEndReq request) =>
        Send<FeatureInstanceDebugEndResp>(ApiCall.Post("/v2/feature_instances/debug/end").WithBody(request));

    /// <summary>
    /// The answer's ContainerId and InstanceIds are of the kinds that the set_parent and end calls
    /// take.
    /// </summary>
    public Task<FeatureInstanceDebugScheduleContainerResp> FeatureInstanceDebugScheduleContainerAsync(
        FeatureInstanceDebugScheduleContainerReq request) =>
        Send<FeatureInstanceDebugScheduleContainerResp>(ApiCall.Post("/v2/feature_instances/debug/schedule_container").WithBody(request));

    public Task<FeatureInstanceDebugSetParentResp> FeatureInstanceDebugSetParentAsync(FeatureInstanceDebugSetParentReq request) =>
        Send<FeatureInstanceDebugSetParentResp>(ApiCall.Post("/v2/feature_instances/debug/set_parent").WithBody(request));

    /// <summary>
    /// The request's DwParams describe the player and device; left null, the body is {}.
    /// </summary>
    public Task<FeatureInstanceListResp> FeatureInstanceListAsync(FeatureInstanceListReq request) =>
        Send<FeatureInstanceListResp>(ApiCall.Post("/v2/feature_instances/list").WithBody(request));
}
