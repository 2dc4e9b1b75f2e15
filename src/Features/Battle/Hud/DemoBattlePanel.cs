namespace Brimvale.Features.Battle.Hud;

/// <summary>The display of a battle in which a hero is tried out: it teaches nothing, and counts only the balls.</summary>
public sealed class DemoBattlePanel : BattlePanel
{
    protected override bool HasLessons => false;
}
