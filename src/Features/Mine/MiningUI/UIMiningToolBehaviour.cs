/*
 * Shows the stock of one tool and passes the player's choice of it to the panel. A click or the
 * start of a drag calls _onClick, and the panel answers through UpdateSelection on all its
 * buttons, each comparing the tool with its own _toolType. Stock changes arrive by the service's
 * event in OnAmountsChanged, which picks the normal layout or the video bubble. While the player
 * aims, the panel reports through UpdateAvailableToUse whether the tool would have an effect.
 */
using System.Numerics;
using Brimvale.Common.Mining;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Mining;

/// <summary>A tool's button. A click chooses the tool, a drag carries it to the board; without any left, it offers a video.</summary>
public sealed class UIMiningToolBehaviour : Component, IDragListener
{
    MiningToolType _toolType;
    SceneObject _normalLayout, _rvAmount, _selectedBackground, _deselectedBackground, _unavailableToUseIcon;
    Image _toolIconInRVBubble;
    UIAnimatedMiningToolBehaviour _toolAnimatedGraphic;
    Text _toolAmountText, _rvAmountText;
    string _toolAmountFormat = "{0}/{1}", _rvAmountFormat = "{0}/{1}";
    float _unavailableToUseIconShakeStrength = 1, _draggedIconScaler = 1;

    /// <summary>Where found tools fly to; only that of the tool that was found last is on.</summary>
    SceneObject _rewardTarget;

    IMiningToolsService _miningToolsService;
    Action<MiningToolType>? _onClick;
    /// <summary>
    /// Starts at the highest value so that the first amount shown never looks like a gain.
    /// </summary>
    int _shownAmount = int.MaxValue;

    void Construct(IMiningToolsService miningToolsService) => _miningToolsService = miningToolsService;

    public void Initialize(Action<MiningToolType> onClick) => _onClick = onClick;

    public void UpdateSelection(MiningToolType selected)
    {
        var isSelected = selected == _toolType;
        // Asked before the background is switched, so a click on the tool already chosen does not
        // replay the animation.
        if (isSelected && !_selectedBackground.ActiveSelf) _toolAnimatedGraphic.PlayAppearAnimation();
        _selectedBackground.SetActive(isSelected);
        _deselectedBackground.SetActive(!isSelected);
        _toolAnimatedGraphic.SetTimeScale(isSelected ? 1 : 0);
        if (!isSelected) _toolAnimatedGraphic.PlayIdleAnimation();
    }

    public void UpdateAvailableToUse(MiningToolType selected, bool isAvailable)
    {
        if (selected != _toolType) return;
        // Completing the old punch brings the icon back to rest; otherwise repeated ones would
        // start from wherever it was and drift.
        _unavailableToUseIcon.Transform.KillTweens(complete: true);
        _unavailableToUseIcon.SetActive(!isAvailable);
        if (!isAvailable) _unavailableToUseIcon.Transform.PunchPosition(new Vector2(_unavailableToUseIconShakeStrength), 0.5f).InRealTime();
    }

    /// <summary>
    /// While the video bubble replaces the normal layout, there is no tool to drag.
    /// </summary>
    public bool WantsDrag(Vector2 direction) => _normalLayout.ActiveSelf;

    public void OnDragStarted(PointerState pointer)
    {
        // Chooses the tool first, so that the board aims with it during the drag. That may start
        // the appear animation, whose tweens would fight the scale set below.
        BUTTON_OnClick();
        _toolAnimatedGraphic.Transform.KillTweens();
        _toolAnimatedGraphic.Transform.LocalScale = new Vector2(_draggedIconScaler);
    }

    public void OnDragged(PointerState pointer) => _toolAnimatedGraphic.Transform.Position = pointer.Position;

    // The board sees the same release, and uses the tool.
    public void OnDragEnded(PointerState pointer)
    {
        _toolAnimatedGraphic.Transform.LocalPosition = Vector2.Zero;
        _toolAnimatedGraphic.PlayAppearAnimation();
    }

    protected override void OnCreated()
    {
        if (_miningToolsService.GetMiningToolAnimationInfo(_toolType) is { } animation) _toolAnimatedGraphic.Initialize(animation);
        _toolIconInRVBubble.Sprite = _miningToolsService.GetMiningToolIcon(_toolType);
    }

    protected override void OnEnabled()
    {
        _miningToolsService.OnMiningToolAmountsChanged += OnAmountsChanged;
        // Changes made while the button was off were not heard, so it catches up here. A gain from
        // that time is still celebrated, as _shownAmount keeps the last amount.
        OnAmountsChanged(_toolType);
    }

    protected override void OnDisabled() => _miningToolsService.OnMiningToolAmountsChanged -= OnAmountsChanged;

    void OnAmountsChanged(MiningToolType toolType)
    {
        if (toolType != _toolType) return;
        var (amount, videos) = (_miningToolsService.GetMiningToolAmount(toolType), _miningToolsService.GetMiningToolRVAmount(toolType));
        // With 0 tools and 2 videos the bubble shows; with 0 and 0 the normal layout stays, its
        // number in the lacking colour.
        _rvAmount.SetActive(amount < 1 && videos > 0);
        _normalLayout.SetActive(!_rvAmount.ActiveSelf);
        _toolAmountText.Value = string.Format(_toolAmountFormat, amount, _miningToolsService.GetMiningToolMaxAmount(toolType));
        _toolAmountText.Color = amount > 0 ? Color.White : Palette.Lacking;
        _rvAmountText.Value = string.Format(_rvAmountFormat, videos, _miningToolsService.GetMiningToolMaxRVAmount(toolType));
        if (amount > _shownAmount) AttractRewards();
        _shownAmount = amount;
    }

    void AttractRewards()
    {
        // Switches off the targets of all sibling buttons, its own included, so the next line
        // leaves just one on.
        foreach (var button in Object.Parent!.Children) button.GetComponent<UIMiningToolBehaviour>()?._rewardTarget.SetActive(false);
        _rewardTarget.SetActive(true);
        _toolAmountText.Transform.JPunch(new Vector2(0.3f));
    }

    void BUTTON_OnClick() => _onClick?.Invoke(_toolType);

    void BUTTON_OnRVClick() => _miningToolsService.TryPurchaseWithRV(_toolType);
}
