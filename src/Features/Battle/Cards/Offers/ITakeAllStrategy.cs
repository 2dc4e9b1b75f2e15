using System.Text;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.Cards;

/// <summary>Puts together up to three cards that one video buys, each of which the player could afford by itself.</summary>
public interface ITakeAllStrategy
{
    List<ISkillCardDefinition> GetSkillsForTakeAll(TakeAllContext context, out string? takeAllType);
}

/// <param name="AlreadyPickedSkillIds">The cards acquired in this battle.</param>
/// <param name="DebugLogBuilder">Receives the strategy's reasons.</param>
public readonly record struct TakeAllContext(SkillCardPool Pool, IReadOnlyList<string>? AlreadyPickedSkillIds = null,
    StringBuilder? DebugLogBuilder = null);
