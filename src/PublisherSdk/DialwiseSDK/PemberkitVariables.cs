using Zarnok.Privacy;

namespace Zarnok.Dialwise.Core;

/// <summary>What the SDK's requests say about the player: nothing, without consent.</summary>
public sealed class PemberkitVariables(Lazy<List<IDialwiseFilledVariables>> providers, PrivacyManager privacy)
{
    public bool MayDescribePlayer => privacy.MayDescribePlayer;

    /// <summary>A new map of the pairs of all providers in the program's container; of two with one key the later holds.</summary>
    public Dictionary<string, string> GetPMKParams()
    {
        var parameters = new Dictionary<string, string>();
        if (!MayDescribePlayer) return parameters;
        foreach (var (key, value) in providers.Value.SelectMany(provider => provider.GetParameters())) parameters[key] = value;
        return parameters;
    }
}
