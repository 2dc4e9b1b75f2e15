/*
 * Shows a pack's icon and name, and keeps its reward data so that a press on the button can pass
 * it to the listeners of `OnDropRatesRequested`.
 */
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A closed card pack as it is received, with a button to its odds.</summary>
public sealed class UICardPackDisplay : UIAmountRewardDisplay
{
    Image _iconImage;
    SceneObject? _dropRatesButton;
    IRewardPacksService _packs;
    PackCardRewardData? _currentPackRewardData;

    public event Action<PackCardRewardData>? OnDropRatesRequested;

    void Construct(IRewardPacksService packs) => _packs = packs;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        // Null for another kind of reward, which hides the button and makes its handler do
        // nothing.
        _currentPackRewardData = rewardInfo as PackCardRewardData;
        // Comes before the look-up, so the button is right even when the pack isn't found.
        UpdateDropRatesButton();
        var item = _packs.GetRewardPackServiceItem(_currentPackRewardData?.OriginalPackId ?? "");
        if (item?.GetRewardPackDefinition() is not { } pack) return;
        _iconImage.Sprite = pack.PackIcon;
        _nameText?.Key = pack.Name.Key;
    }

    void UpdateDropRatesButton() => _dropRatesButton?.SetActive(_currentPackRewardData != null);

    void BUTTON_ShowDropRates()
    {
        if (_currentPackRewardData is { } pack) OnDropRatesRequested?.Invoke(pack);
    }
}
