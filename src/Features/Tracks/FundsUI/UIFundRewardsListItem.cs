using Brimvale.Common.Funds;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.Funds;

/// <summary>One level of a stage: its chapter between the tracks' rewards.</summary>
public sealed class UIFundRewardsListItem : Component
{
    const float ShiftWithoutPaid = 145;

    List<UIFundRewardItem> _rewardItems = [];
    Text _levelText;
    List<SceneObject> _reachedMarks = [];
    SceneObject _highlight, _paidGround;
    Box _tracks;

    /// <summary>Free rewards stand in the middle, with their chapters, where nothing is for sale beside them.</summary>
    internal static Edges MarginOfTracks(IFundStageServiceItem stage) =>
        stage.TrackItems.All(track => track.IsFree) ? new Edges(2 * ShiftWithoutPaid, 0, 0, 0) : default;

    public void Show(IFundStageServiceItem stage, int level, Action<EFundTrackType, int> onClick)
    {
        _paidGround.SetActive(stage.TrackItems.Any(track => !track.IsFree));
        _tracks.Margin = MarginOfTracks(stage);
        var reached = stage.CurrentProgressLevelIndex;
        _levelText.Value = stage.GetLevelForIndex(level - 1).ToString();
        _reachedMarks.ForEach(mark => mark.SetActive(level <= reached));
        _highlight.SetActive(level == reached && !stage.IsPassed);
        _rewardItems.ForEach(item => item.Show(stage, level, onClick));
    }
}

/// <summary>One track's reward at one level; hidden where there is none.</summary>
public sealed class UIFundRewardItem : UIRewardSlot
{
    EFundTrackType _trackType;
    Action? _onClick;

    public void Show(IFundStageServiceItem stage, int level, Action<EFundTrackType, int> onClick)
    {
        var reward = stage.GetRewardInfo(_trackType, level);
        Object.SetActive(reward != null);
        if (reward == null) return;
        _onClick = () => onClick(_trackType, level);
        rewardDisplay.Display(reward);
        UpdateStatus(level <= stage.CurrentProgressLevelIndex, stage.GetFundTrackIsPurchased(_trackType),
            stage.GetRewardClaimed(_trackType, level));
    }

    void BUTTON_Claim() => _onClick?.Invoke();
}
