/*
 * Sets up the inherited theft for tools: its own stat triggers it, and the plain category match
 * decides what can be taken.
 */
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Takes one of the opponent's tools.</summary>
public sealed class ToolThiefStealToolHexBehaviour : StealHexBehaviour
{
    protected override StatAttribute ActivationAttribute => SA.PantheonStats.HexToolSkillStealTrigger;

    protected override SkillCategory Category => SkillCategory.HexTool;

    protected override string Kind => "tool";
}
