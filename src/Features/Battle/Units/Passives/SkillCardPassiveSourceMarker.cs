namespace Brimvale.Features.Battle.Units;

/// <summary>Marks a passive that a skill card has added to a unit, so that the card adds it only once.</summary>
public sealed class SkillCardPassiveSourceMarker : Component
{
    public string SourceId { get; set; } = "";
}
