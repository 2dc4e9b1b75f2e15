/*
 * Darkens one block while it is out of reach, and marks it when a tool is aimed at it. The block's
 * events set the sprite and _wantedAlpha, and OnUpdate moves the visible alpha towards that.
 * Highlight receives all the blocks aimed at and looks for its own among them.
 */
using Brimvale.Common.Mining;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Mining;

/// <summary>The dark over a block that is out of reach, and the mark on one that a tool is aimed at.</summary>
public sealed class UIReachabilityEffectBehaviour : Component
{
    MiningInfoProvider _miningInfoProvider;
    Image _reachabilityEffect;
    Shape _highlightEffect;
    Color _affectedColor, _unaffectedColor;
    float _darkness = 0.5f;
    float _fadeSeconds = 0.25f;

    IMiningServiceItem? _miningServiceItem;
    float _wantedAlpha;

    public void Initialize(IMiningServiceItem block)
    {
        _miningServiceItem = block;
        block.OnReachabilityConnectionTypeChanged += UpdatePicture;
        block.OnReachabilityChanged += UpdateVisibility;
        UpdatePicture();
        UpdateVisibility();
        // Set directly, so that a new block appears in its final shade without fading.
        _reachabilityEffect.Alpha = _wantedAlpha;
    }

    public void Highlight(List<IMiningServiceItem>? blocks, bool willBeAffected)
    {
        // A null list compares as not true and so clears the mark.
        _highlightEffect.Object.SetActive(blocks?.Contains(_miningServiceItem!) == true);
        _highlightEffect.OutlineColor = willBeAffected ? _affectedColor : _unaffectedColor;
        _highlightEffect.Color = _highlightEffect.OutlineColor.WithAlpha(0.3f);
    }

    protected override void OnUpdate()
    {
        // A full fade takes _fadeSeconds: at 0.05 s a frame the step is 0.1, so 0.5 is gone in
        // five frames. The clamp prevents overshooting.
        var step = _darkness * World.Clock.RealDeltaTime / _fadeSeconds;
        _reachabilityEffect.Alpha += Math.Clamp(_wantedAlpha - _reachabilityEffect.Alpha, -step, step);
    }

    protected override void OnDestroyed()
    {
        _miningServiceItem?.OnReachabilityConnectionTypeChanged -= UpdatePicture;
        _miningServiceItem?.OnReachabilityChanged -= UpdateVisibility;
    }

    // The dark keeps its shape while it fades from a block that has come into reach.
    void UpdatePicture()
    {
        if (_miningServiceItem is not { } block || block.IsReachable()) return;
        _reachabilityEffect.Sprite = _miningInfoProvider.GetReachabilityIcon(block.GetReachabilityConnectionType());
    }

    void UpdateVisibility() => _wantedAlpha = _miningServiceItem!.IsReachable() ? 0 : _darkness;
}
