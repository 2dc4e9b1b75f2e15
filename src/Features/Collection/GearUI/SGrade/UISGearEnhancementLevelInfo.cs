/*
 * Draws one step of an enhancement ladder: the piece, an arrow from the step below and the text
 * for that level. Show fills the row and switches it on, so a caller that wants it hidden must do
 * so afterwards. UpdateVisuals then sets the emphasis.
 */
using System.Numerics;
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Gear;

/// <summary>A piece at one enhancement level, and the power that it gains there.</summary>
public sealed class UISGearEnhancementLevelInfo : Component
{
    public UISGradeGridItemEV GridItem;
    public SceneObject? ArrowFromPreviousLevel;
    Text _enhancementDescriptionText;
    List<SceneObject> _showIfNextToEnhanceVisuals = [], _hideIfNextToEnhanceVisuals = [];
    bool _considerScaling;
    float _nextToEnhanceSize = 272, _notNextToEnhanceSize = 220;

    /// <param name="owned">Without it the piece is a dark shape.</param>
    public void Show(ISGradeGearDefinition definition, ISGradeGearServiceItem? owned, int level, ILocalizationService texts)
    {
        Object.SetActive(true);
        if (owned == null) GridItem.ShowNotAcquired(definition);
        else GridItem.ShowAcquired(owned);
        _enhancementDescriptionText.Value = definition.DescribeLevel(level, texts);
        // Comes after the cell is filled, so that the requested level wins where it differs from
        // the owned piece's own.
        SetEnhancementLevel(level);
    }

    public void UpdateVisuals(bool isNextToEnhance)
    {
        foreach (var visual in _showIfNextToEnhanceVisuals) visual.SetActive(isNextToEnhance);
        foreach (var visual in _hideIfNextToEnhanceVisuals) visual.SetActive(!isNextToEnhance);
        if (_considerScaling)
            GridItem.GetComponent<Box>()!.Size = new Vector2(isNextToEnhance ? _nextToEnhanceSize : _notNextToEnhanceSize);
    }

    void SetEnhancementLevel(int level)
    {
        GridItem.SetEnhancementLevel(level);
        // Level 0 has no step below it, so it gets no arrow.
        ArrowFromPreviousLevel?.SetActive(level > 0);
    }
}
