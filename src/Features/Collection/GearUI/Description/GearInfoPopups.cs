/*
 * Holds the notes that open over a gear description. The base class shows the item and reports on
 * hiding whether the note was open, which lets a back press close a note before the panel. The
 * level note runs the base Show first and then adds what each level gives to the main stat.
 */
using System.Numerics;
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>A note over the description, which the next click takes away.</summary>
public abstract class AGearInfoPopup : Component
{
    Transform _content;
    UIGearItemVisual _gearItemVisual;

    public virtual void Show(IGearItemInfo item)
    {
        Object.SetActive(true);
        _gearItemVisual.ShowItem(item);
        _content.JPunch(new Vector2(0.1f), 0.1f);
    }

    /// <summary>Whether it was showing.</summary>
    public bool Hide()
    {
        // Read before the object is switched off, or the result would be false every time.
        var wasShowing = Object.ActiveSelf;
        Object.SetActive(false);
        return wasShowing;
    }

    protected void BUTTON_Hide() => Hide();
}

public sealed class UIGearDescriptionPanelSGradeInfoPopup : AGearInfoPopup;

/// <summary>What a level gives, and that it belongs to the slot.</summary>
public sealed class UIGearInfoRevampPopup : AGearInfoPopup
{
    Text _progressionInfoText;
    Color _valueColor = TextPainter.DefaultStatValueColor;
    ILocalizationService _texts;
    IRevampGearProgressionConfig _config;
    StatsShortNameService _shortNames;

    void Construct(ILocalizationService texts, IRevampGearProgressionConfig config, StatsShortNameService shortNames) =>
        (_texts, _config, _shortNames) = (texts, config, shortNames);

    public override void Show(IGearItemInfo item)
    {
        base.Show(item);
        var stat = _shortNames.GetStatShortName(item.GetCurrentMainStatModifier().StatAttribute);
        // With 5 per level and a stat called ATK this gives "+5% ATK", with the colour on "+5%"
        // alone.
        var gain = $"{TextPainter.Paint($"+{_config.MainStatProgressionPerLevel}%", _valueColor)} {stat}";
        _progressionInfoText.SetKey("gear.info.levels", _texts.GetTranslation("gear.info.perLevel", gain));
    }
}
