using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Units;

/// <summary>The icon of a unit's kind, which only the league shows.</summary>
public sealed class UnitPantheonTypeIconBehaviour : Component
{
    SpriteRenderer _iconImage;

    public void SetIcon(string drawing)
    {
        _iconImage.Drawing = drawing;
        Object.SetActive(true);
    }
}
