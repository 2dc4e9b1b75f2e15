using Brimvale.Common.Mail;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Mail;

/// <summary>Fills its row or grid with a letter's rewards. Of more than fit, the last place counts those that are not shown.</summary>
public sealed class LetterRewards : Component
{
    Template letterRewardPrefab;
    int maxVisibleRewards = int.MaxValue;

    readonly List<LetterRewardBehaviour> letterRewards = [];
    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void Show(ILetterServiceItem letter)
    {
        var rewards = letter.GetRewards() ?? [];
        var shown = rewards.Count > maxVisibleRewards ? maxVisibleRewards - 1 : rewards.Count;
        _instantiator.AdjustUIItems(letterRewards, letterRewardPrefab, Object, Math.Min(rewards.Count, maxVisibleRewards),
            (tile, index) => tile.Show(index < shown ? rewards[index] : null, rewards.Count - shown));
        UpdateDisplay(letter.GetStatus() == LetterStatus.Claimed);
    }

    public void UpdateDisplay(bool claimed)
    {
        foreach (var tile in letterRewards) tile.UpdateDisplay(claimed);
    }
}
