/*
 * Builds the URL of the configuration request from the host, an endpoint and a query. A tester's
 * selections, where there are any, take the place of the player's variables. The manager also
 * reads IsSimulation, to keep answers for a simulated player out of its cache.
 */
using Brimvale.Engine.Platform;

namespace Zarnok.Dialwise.Core;

/// <summary>Where the configuration is asked for: as this player, or as whoever a tester has chosen to be.</summary>
public sealed class DialwiseAddress(
    PublisherHosts hosts, DialwisePersistentData saved, PemberkitVariables variables, Application application)
{
    const string Endpoint = "/api/settings";

    /// <summary>
    /// False outside a development build, where the getters of all these selections give null, an
    /// empty list or live.
    /// </summary>
    public bool IsSimulation => saved.SavedSandbox != null || saved.IsSimulation || saved.SavedABTests.Count > 0
        || saved.SavedAppId != null || saved.SavedVersionId != null || saved.SavedStatus != Status.live;

    /// <summary>Null without a server.</summary>
    public string? Build()
    {
        if (hosts.Address is not { } host) return null;

        var query = IsSimulation ? Selections() : variables.GetPMKParams();
        // Set after the map is filled, so these three win over a provider's pair with the same
        // key.
        query["bundle_id"] = application.Identifier;
        query["app_version"] = application.Version;
        query["platform"] = "android";
        var kind = !IsSimulation ? "" : saved.SavedSandbox != null ? "/sandboxes" : "/simulations";
        // The endpoint starts with a slash, so it replaces any path in the host's address.
        return WebRequest.WithQuery(new Uri(host, Endpoint + kind).AbsoluteUri, query);
    }

    static string IdsOf(IEnumerable<DialwiseSelection> selections) => string.Join(',', selections.Select(selection => selection.id));

    Dictionary<string, string> Selections() => new()
    {
        ["appId"] = saved.SavedAppId ?? application.Identifier,
        ["versionId"] = saved.SavedVersionId ?? "",
        ["status"] = saved.SavedStatus.ToString(),
        ["sandboxId"] = saved.SavedSandbox?.id ?? "",
        ["segments"] = IdsOf(saved.SavedSegments),
        ["abTestId"] = IdsOf(saved.SavedABTests),
        ["cohortId"] = IdsOf(saved.SavedCohorts),
    };
}
