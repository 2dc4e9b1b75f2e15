namespace Brimvale.Common.HexCards;

/// <summary>The trails that fly when a hex card takes effect.</summary>
public sealed class HexCardAnimationDefinition
{
    List<HexCardAnimationTrail>? _trails;

    public IReadOnlyList<HexCardAnimationTrail> Trails => _trails ?? (IReadOnlyList<HexCardAnimationTrail>)[];
    public bool HasTrails => Trails.Count > 0;
}
