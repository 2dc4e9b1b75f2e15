/*
 * Gives a pack one id, whether it comes as a definition or as a reward, and collects packs so that
 * no id occurs twice. PacksAmong and both TryAddPack overloads end in TryStore, which needs the
 * same set of ids for every call on one list.
 */
using Brimvale.Common.Rewards;

namespace Brimvale.Common.RewardPacks;

/// <summary>One pack whose odds are asked for: as designers wrote it, or as a reward that waits.</summary>
public readonly record struct PackCardDropRatesSource(PackCardRewardDefinition? PackDefinition, PackCardRewardData? PackRewardData = null)
{
    /// <summary>
    /// A reward goes by the pack it was received as, not the one it rose to, and by Id only if
    /// OriginalPackId is empty. With neither source the result is empty.
    /// </summary>
    public string PackId => PackDefinition?.RewardPackDefinition.GetDefinitionId()
        ?? (PackRewardData is { OriginalPackId: "" } ? PackRewardData.Id : PackRewardData?.OriginalPackId) ?? "";

    public bool IsValid => PackId != "";
}

/// <summary>Collects packs, each kind once.</summary>
public static class PackCardDropRatesSourceUtility
{
    public static List<PackCardDropRatesSource> PacksAmong(IEnumerable<IRewardInfo?> previews)
    {
        var (packs, knownIds) = (new List<PackCardDropRatesSource>(), new HashSet<string>());
        foreach (var pack in previews.OfType<PackCardRewardData>()) TryAddPack(packs, pack, knownIds);
        return packs;
    }

    public static bool TryAddPack(List<PackCardDropRatesSource> targets, PackCardRewardDefinition? pack, HashSet<string> knownIds) =>
        TryStore(targets, knownIds, new(pack));

    public static bool TryAddPack(List<PackCardDropRatesSource> targets, PackCardRewardData? pack, HashSet<string> knownIds) =>
        TryStore(targets, knownIds, new(null, pack));

    public static bool TryStore(List<PackCardDropRatesSource> targets, HashSet<string> knownIds, PackCardDropRatesSource source)
    {
        // Validity is tested first, so an empty id never enters the set. Add is false for a known
        // id, so the first pack stays.
        if (!source.IsValid || !knownIds.Add(source.PackId)) return false;
        targets.Add(source);
        return true;
    }
}
