using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Units;

/// <summary>The badge beside a health bar that shows the unit's defence, once that is above 1.</summary>
[Element]
public sealed class ArmorItem : Drawable
{
    const float IconSize = 50;
    const float TextSize = 24;

    /// <summary>The share of the badge's width that lies within its rim.</summary>
    const float FaceShare = 0.58f;

    static readonly Rect BadgeArea = new(0, 0, 56, 56);

    Stat? _defence;
    BigFloat _shown;
    bool _forceShow;

    /// <summary>The number on the badge; null while there is none to show.</summary>
    public string? ValueText
    {
        get
        {
            if (_defence == null || _defence.Value <= 1) return null;
            if (field != null && _shown == _defence.Value) return field;

            _shown = _defence.Value;
            return field = UnitPalette.Write(_shown);
        }
    }

    /// <summary>Shows the badge even without a number.</summary>
    public void SetForceShow(bool value) => _forceShow = value;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        var unit = UnitBehaviour.Of(this);
        unit.WhenInitialized(() => _defence = unit.Stats.GetStat(SA.Defense));
    }

    protected override void Draw(Painter painter)
    {
        var text = ValueText;
        if (text == null && !_forceShow) return;

        // A long number widens the badge, away from the bar.
        var font = World.Fonts.Display;
        var width = Math.Max(IconSize, font.Measure(text ?? "", TextSize) / FaceShare);
        var middle = new Vector2((IconSize - width) / 2, 0);
        painter.Draw(World.Art.Get("health-bar/badge"), BadgeArea, Rect.Around(middle, new Vector2(width, IconSize)), Color.White);
        if (text != null) UnitPalette.DrawNumber(painter, font, text, TextSize, middle + new Vector2(0, -2));
    }
}
