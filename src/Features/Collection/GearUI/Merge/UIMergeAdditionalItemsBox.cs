/*
 * Slides a row of faint previews in beside the first pick and out again when they are no longer
 * wanted.
 */
using System.Numerics;
using Brimvale.Common.Gear;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>Faint pictures of the pieces that are still to be picked.</summary>
public sealed class UIMergeAdditionalItemsBox : Component
{
    const float Seconds = 0.2f;

    float _offsetWhenHidden = 500;
    List<UIGearItemVisual> _additionalItemSlots = [];

    public void Show(IGearServiceItem firstItem, int additionalItemsCount)
    {
        Object.SetActive(true);
        foreach (var (index, slot) in _additionalItemSlots.Index())
        {
            // With two pieces missing, slots 0 and 1 are on and the rest off.
            slot.Object.SetActive(index < additionalItemsCount);
            slot.ShowItemPreview(firstItem.Definition, firstItem.RarityDefinition);
        }

        SlideTo(0);
    }

    /// <summary>
    /// The object is switched off only at the end of the slide, so that the movement can be seen.
    /// </summary>
    public void Hide() => SlideTo(_offsetWhenHidden).OnComplete(() => Object.SetActive(false));

    public void HideImmediately()
    {
        Hide();
        // Completing the slide just started puts the row at its hidden place and also runs the
        // callback that switches it off.
        Transform.KillTweens(complete: true);
    }

    Tween SlideTo(float x)
    {
        Transform.KillTweens();
        return Transform.MoveLocalTo(new Vector2(x, 0), Seconds).Eased(Ease.EaseOutQuad).InRealTime();
    }
}
