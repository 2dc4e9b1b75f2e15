using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Shows one reward at a time, in the widget that its configuration names for the reward's kind.</summary>
public sealed class UIRewardDisplay : Component
{
    RewardsDisplayConfig _rewardsDisplayConfig;
    IInstantiator _instantiator;
    SceneObject? _widget;
    UIRewardDisplayItemBase? _item;

    /// <summary>Null while nothing is shown.</summary>
    public IRewardInfo? CurrentRewardInfo { get; private set; }

    /// <summary>The shown reward and its place in the window, from which its icons can fly.</summary>
    public RewardIconData IconData => new(CurrentRewardInfo!, Transform.Position);

    void Initialize(IInstantiator instantiator) => _instantiator = instantiator;

    public UIRewardDisplayItemBase? GetCurrentlyDisplayedItem() => _item;

    public void Display(IRewardInfo reward)
    {
        if (ReferenceEquals(reward, CurrentRewardInfo)) return;
        Release();
        if (!Object.ActiveSelf) throw new InvalidOperationException("UIRewardDisplay is not active");
        if (_rewardsDisplayConfig.GetWidget(reward.GetRewardType()) is not { } template)
        {
            World.Log.Error($"No display item found for reward type {reward.GetRewardType()}");
            return;
        }

        OnRewardDisplayItemLoaded(template, reward);
    }

    /// <summary>Shows the reward in the given widget, whatever the configuration names for it.</summary>
    public void OnRewardDisplayItemLoaded(Template? displayPrefab, IRewardInfo rewardInfo)
    {
        if (displayPrefab == null)
        {
            World.Log.Error($"Null display prefab for reward type {rewardInfo.GetRewardType()}");
            return;
        }

        Release();
        _widget = _instantiator.Instantiate(displayPrefab, Object);
        if (_widget.GetComponentInChildren<UIRewardDisplayItemBase>(includeInactive: true) is not { } item)
        {
            World.Log.Error($"No UIRewardDisplayItemBase found on prefab {displayPrefab}");
            Release();
            return;
        }

        CurrentRewardInfo = rewardInfo;
        _item = item;
        item.RewardType = rewardInfo.GetRewardType();
        item.Display(rewardInfo);
    }

    public void Release()
    {
        _widget?.SetActive(false);
        _widget?.Destroy();
        _widget = null;
        _item = null;
        CurrentRewardInfo = null;
    }
}
