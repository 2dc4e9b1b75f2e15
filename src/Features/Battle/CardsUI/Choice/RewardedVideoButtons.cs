/*
 * Sells one reward for a rewarded video. The owner calls Offer, which shows or hides the button
 * and replaces the callback; a click then starts the purchase, and the callback runs if it
 * succeeds. The subclasses differ only in the tag under which the video is requested.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>A button of the card choice that is paid with a video, and goes once it has been used.</summary>
public abstract class UIChoiceVideoButton(ERewardedVideoTag defaultTag) : Component
{
    ERewardedVideoTag _rewardedVideoTag = defaultTag;
    IAdsService _ads;
    Action? _onPaid;

    void Construct(IAdsService ads) => _ads = ads;

    public void Offer(bool isOffered, Action onPaid)
    {
        _onPaid = onPaid;
        Object.SetActive(isOffered);
        if (!isOffered) return;
        GetComponent<UIButton>()!.Icon = _ads.IsSuperPremium() ? "gift" : "video";
        _ads.OnRewardedVideoButtonShown(_rewardedVideoTag);
    }

    protected override void OnCreated() => GetComponent<UIButton>()!.Click += Pay;

    void Pay() => _ads.CreateRewardedVideoCost(_rewardedVideoTag).TryPurchase(result =>
    {
        // The result can arrive after the button is gone; a failed purchase leaves it up for
        // another try.
        if (!result.HasSucceeded || IsDestroyed) return;
        Object.SetActive(false);
        _onPaid?.Invoke();
    }, EAnalyticsPlacementType.battle);
}

public sealed class UIRerollForRewardedVideo() : UIChoiceVideoButton(ERewardedVideoTag.SkillCardReroll);

public sealed class UIBuySkillForRewardedVideo() : UIChoiceVideoButton(ERewardedVideoTag.SkillCardPurchase);

public sealed class UIPickAllSkillsRWButton() : UIChoiceVideoButton(ERewardedVideoTag.PickAllSkillsMainChapter);
