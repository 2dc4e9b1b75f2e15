/*
 * Builds the address from which the offers are downloaded. GetURL picks one of three forms from
 * the saved tester choices, and each form assembles its own query before the SDK version is added.
 * Nothing is cached but the base address, so a changed choice counts from the next call.
 */
using Zarnok.Dialwise.Core;

namespace Zarnok.Live.Core;

/// <summary>The address of the offers: the player's own, or that of the simulation or the sandbox that a tester has chosen.</summary>
public sealed class OfferUrlHandler(
    PublisherHosts hosts, DialwisePersistentData saved, PemberkitVariables variables, LiveContext context, World world) : IUrlHandler
{
    const string _platform = "android";

    readonly string _url = $"{hosts.Address?.GetLeftPart(UriPartial.Authority)}/api/offers";

    public bool isSimulation => saved.IsSimulation;

    public string GetURL()
    {
        // A simulation wins over a saved sandbox, and the player's own address is used only
        // without both.
        var url = isSimulation ? GetSimulationURL()
            : saved.SavedSandbox is { } sandbox ? GetSandboxURL(saved.SavedAppId, sandbox.id)
            : GetDefaultConfigurationURL();
        // Can start with "&" because each of the three forms already has a query.
        return $"{url}&kst_version={KestrovaSettings.version}";
    }

    public string GetSimulationURL()
    {
        var query = new Dictionary<string, string>
        {
            ["appId"] = saved.SavedAppId ?? "",
            ["platform"] = _platform,
            ["appVersion"] = world.Application.Version,
            ["versionId"] = saved.SavedVersionId ?? "",
        };
        if (saved.SavedSegments.Count > 0) query["segments"] = IdsOf(saved.SavedSegments);
        // Tests and cohorts are sent only in equal numbers: two tests with one cohort leave both
        // parameters out, as the ids could not be paired.
        if (saved.SavedCohorts.Count > 0 && saved.SavedCohorts.Count == saved.SavedABTests.Count)
            (query["abTestId"], query["cohortId"]) = (IdsOf(saved.SavedABTests), IdsOf(saved.SavedCohorts));
        return WebRequest.WithQuery($"{_url}/simulations", query);
    }

    public string GetSandboxURL(string? appId, string sandBoxId) =>
        WebRequest.WithQuery($"{_url}/sandboxes", new() { ["appId"] = appId ?? "", ["sandboxId"] = sandBoxId });

    public string GetDefaultConfigurationURL()
    {
        var query = variables.GetPMKParams();
        query["bundle_id"] = world.Application.Identifier;
        query["app_version"] = world.Application.Version;
        query["platform"] = _platform;
        // The player's time is sent only when describing the player is allowed.
        if (variables.MayDescribePlayer) query["date_time"] = context.Clock.Now.ToIsoFormat();
        return WebRequest.WithQuery(_url, query);
    }

    static string IdsOf(IEnumerable<DialwiseSelection> selections) => string.Join(',', selections.Select(selection => selection.id));
}
