/*
 * Shows one of several looks on the anvil: a given piece, a random S-grade piece or any item. The
 * look is chosen by switching children on and off, while appearing and certainty are separate
 * animations of their shared root, its scale and its alpha.
 */
using System.Numerics;
using Brimvale.Common.Gear;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>What stands on the anvil: faint while pieces are still missing.</summary>
public sealed class UIMergeResultItemVisual : Component
{
    const float Seconds = 0.2f;
    const float UncertainAlpha = 0.6f;

    CanvasGroup _scaleRoot;
    UIGearItemVisual _gearVisual;
    SceneObject _randomSGradeRoot, _anyItemRoot;

    public void ShowRegularItem(IGearDefinition definition, IGearRarityDefinition rarity)
    {
        _gearVisual.ShowItemPreview(definition, rarity);
        ShowOnly(_gearVisual.Object);
    }

    public void ShowSGradeRandomItem() => ShowOnly(_randomSGradeRoot);

    public void ShowAnyItem() => ShowOnly(_anyItemRoot);

    public void SetCertain(bool isCertain) => _scaleRoot.FadeTo(isCertain ? 1 : UncertainAlpha, Seconds);

    public void AnimateShow()
    {
        // Going back to zero first makes the look grow each time, even when another one already
        // stood there.
        HideImmediately();
        _scaleRoot.Transform.ScaleTo(1, Seconds).Eased(Ease.EaseOutBack).InRealTime();
    }

    public void Hide()
    {
        // A growth still running would work against the shrinking. The look itself stays switched
        // on and is only scaled away.
        _scaleRoot.Transform.KillTweens();
        _scaleRoot.Transform.ScaleTo(0, Seconds).InRealTime();
    }

    public void HideImmediately()
    {
        _scaleRoot.Transform.KillTweens();
        _scaleRoot.Transform.LocalScale = Vector2.Zero;
    }

    void ShowOnly(SceneObject shown)
    {
        // Every other child of the root is switched off, so each look has to be its direct child,
        // and nothing else there would stay visible.
        foreach (var look in _scaleRoot.Object.Children) look.SetActive(look == shown);
    }
}
