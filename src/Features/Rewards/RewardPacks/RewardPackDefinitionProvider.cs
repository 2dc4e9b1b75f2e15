/*
 * Finds reward pack definitions by id. The lookup by id provider wants an exact match and returns
 * null without one, while the lookup by string is lenient and falls back to the first definition.
 */
using Brimvale.Common.Definitions;
using Brimvale.Common.RewardPacks;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.RewardPacks;

public sealed class RewardPackDefinitionProvider : Definition, IRewardPackDefinitionProvider
{
    List<RewardPackDefinition> _rarityDefinitions = [];
    Lazy<ILog> _log;

    void Construct(Lazy<ILog> log) => _log = log;

    public IReadOnlyList<IRewardPackDefinition> GetDefinitions() => _rarityDefinitions;

    public IRewardPackDefinition? GetDefinition(IDefinitionIdProvider id) =>
        _rarityDefinitions.Find(pack => pack.GetDefinitionId() == id.GetDefinitionId());

    public IRewardPackDefinition? GetDefinition(string? id)
    {
        // Checked first because Fallback takes the first entry, which an empty list lacks.
        if (_rarityDefinitions.Count == 0)
        {
            _log.Value.Error("[RewardPack] No reward pack definitions available");
            return null;
        }

        if (string.IsNullOrWhiteSpace(id)) return Fallback("GetDefinition called with null/empty id");
        // Either id may contain the other, in any case: "Gold" finds "pack_gold", and so does
        // "pack_gold_big". The first match in the list wins, so the order of the definitions
        // matters.
        return _rarityDefinitions.Find(pack => Holds(pack.GetDefinitionId(), id) || Holds(id, pack.GetDefinitionId()))
            ?? Fallback($"No definition found for id='{id}'");
    }

    static bool Holds(string whole, string part) => whole.Contains(part.Trim(), StringComparison.OrdinalIgnoreCase);

    RewardPackDefinition Fallback(string cause)
    {
        _log.Value.Warning($"[RewardPack] {cause}, returning first definition as fallback");
        return _rarityDefinitions[0];
    }
}
