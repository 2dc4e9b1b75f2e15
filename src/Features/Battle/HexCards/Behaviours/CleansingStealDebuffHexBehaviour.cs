using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Sends a curse that lies on the buyer back to its owner.</summary>
public sealed class CleansingStealDebuffHexBehaviour : StealHexBehaviour
{
    protected override StatAttribute ActivationAttribute => SA.PantheonStats.HexDebuffSkillStealTrigger;

    protected override SkillCategory Category => SkillCategory.HexHeroDebuff;

    protected override string Kind => "debuff";
}
