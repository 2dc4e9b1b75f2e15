namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A reward on a track: out of reach, waiting to be taken, or taken.</summary>
public abstract class UIRewardSlot : Component
{
    protected UIRewardDisplay rewardDisplay;

    SceneObject? locked;
    SceneObject claimed;
    List<SceneObject> available = [];

    /// <summary>Shown only when a click would take the reward.</summary>
    SceneObject? _badge;

    /// <param name="isReached">Whether the player has come so far.</param>
    /// <param name="isOwned">Whether the track is the player's.</param>
    public virtual void UpdateStatus(bool isReached, bool isOwned, bool isClaimed)
    {
        locked?.SetActive(!isReached || !isOwned);
        claimed.SetActive(isClaimed);
        foreach (var mark in available) mark.SetActive(isReached && !isClaimed);
        _badge?.SetActive(isReached && isOwned && !isClaimed);
    }
}
