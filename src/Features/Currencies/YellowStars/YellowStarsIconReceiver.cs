/*
 * Keeps a running count that reaches the target with the last expected icon.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.Features.YellowStars;

/// <summary>Counts the stars as their icons land. The first landings carry the larger steps; the last makes the sum exact.</summary>
public sealed class YellowStarsIconReceiver : Component
{
    Text _progressText;
    int _maxIconsPerReward = 10;
    int _targetAmount, _rewardProgressAmount, _expectedIconsCount;

    public int MaxIconsPerReward => _maxIconsPerReward;

    public void ResetProgress()
    {
        _targetAmount = _expectedIconsCount = 0;
        UpdateProgressText(0);
    }

    /// <summary>
    /// Adds to both totals, so a later reward joins a count under way. It must announce icons
    /// before they land, or the division below is by zero.
    /// </summary>
    public void BeginOrExtendAnimation(int starsToAnimate, int iconsToSpawn)
    {
        _targetAmount += starsToAnimate;
        _expectedIconsCount += iconsToSpawn;
    }

    public void OnIconCollected()
    {
        var remaining = _expectedIconsCount--;
        // Divides what is left by the icons left, rounding up. 10 stars on 4 icons show 3, 6, 8,
        // 10.
        UpdateProgressText(_rewardProgressAmount + (_targetAmount - _rewardProgressAmount + remaining - 1) / remaining);
    }

    void UpdateProgressText(int rewardProgress) =>
        _progressText.Value = "+" + NumberFormatter.Format(_rewardProgressAmount = rewardProgress);
}
