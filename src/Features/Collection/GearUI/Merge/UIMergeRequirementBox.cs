/*
 * Moves one line of text in and out of view and uses it for two messages, the pieces still missing
 * and the slots left empty. Each message overwrites text and colour, so the last one shown wins.
 */
using System.Numerics;
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>A line that slides out from behind the drawer: what the merge still needs, or which slots it has left empty.</summary>
public sealed class UIMergeRequirementBox : Component
{
    const float Seconds = 0.2f;

    Text _text;
    Vector2 _positionWhenHidden;
    ILocalizationService _localizationService;

    void Construct(ILocalizationService texts) => _localizationService = texts;

    public void ShowRequirement(IGearServiceItem firstItem, int additionalItemsCount)
    {
        var rarity =
            TextPainter.Paint(_localizationService.GetTranslation(firstItem.RarityDefinition.Name), firstItem.RarityDefinition.Color);
        _text.SetKey("gear.merge.needs", additionalItemsCount, rarity, _localizationService.GetTranslation(firstItem.Definition.Name));
        _text.Color = Color.White;
        MoveTo(Vector2.Zero);
    }

    public void ShowEmptiedSlots(IEnumerable<string> slotNames)
    {
        _text.SetKey("gear.merge.emptied", string.Join(", ", slotNames));
        _text.Color = Palette.Lacking;
        MoveTo(Vector2.Zero);
    }

    /// <summary>
    /// The text is cleared only when the line is out of sight. A message shown meanwhile kills this
    /// slide first, so its new text is not wiped.
    /// </summary>
    public void Hide() => MoveTo(_positionWhenHidden).OnComplete(() => _text.Value = "");

    public void HideImmediately()
    {
        Hide();
        // Completing the slide puts the line at its hidden place and clears the text at once.
        Transform.KillTweens(complete: true);
    }

    Tween MoveTo(Vector2 position)
    {
        // One slide at a time: an older one would pull the line towards another place.
        Transform.KillTweens();
        return Transform.MoveLocalTo(position, Seconds).Eased(Ease.EaseOutBack).InRealTime();
    }
}
