/*
 * Stages the panel that follows a battle; subclasses supply the rewards and the close callback.
 * OnShowStart rebuilds the reward tiles, then starts hero, music and timed entrances side by side.
 * _rewardDisplays holds the tiles of the rewards themselves, while the season bonus is kept apart
 * in _bonusDisplay. Once the panel is hidden, OnHideEnd passes icons of the former on as pending
 * rewards and then runs the callback.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Campaign;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Tutorial;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Panels;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Battle.Results;

/// <summary>What the end of a won and of a lost battle share: a ribbon, the hero, the rewards already granted, and the way on.</summary>
public abstract class ResultPanel<T> : UIPanel<T> where T : UIPanelData
{
    const float SecondsBeforeRewards = 0.15f;
    const float SecondsBeforeButton = 0.6f;
    const float SecondsBeforeBonus = 0.8f;
    const float DropWithoutRewards = 120;
    const int RewardsInOneRow = 5;
    const int RewardsInTwoRows = 12;

    /// <summary>How much higher the window is with more than one row.</summary>
    const float HeightOfMoreRows = 80;

    /// <summary>What the window offers one row.</summary>
    static readonly Vector2 RoomForRewards = new(810, 230);

    protected UIUnitDisplay _hero;
    protected IMainChapterService _chapters;
    protected SceneObject _closeButton;
    protected UITolvatRaceWinLoseWidget _tolvatRaceWidget;

    Transform _ribbon;
    Transform _summary;
    Box _rewardSection;
    Grid _rewardsGrid;
    Template<UIRewardDisplay> _rewardDisplayPrefab;
    Template<UIPurpleStarAmountRewardDisplay> _additionalPurpleStarDisplay;
    string _jingle;

    readonly List<UIRewardDisplay> _rewardDisplays = [];
    IInstantiator _instantiator;
    IRewardIconsService _rewardIcons;
    IMusicService _music;
    ISeasonPassService _seasonPass;
    ITutorialService _tutorial;
    SceneObject? _bonusDisplay;

    protected virtual float SecondsBeforeRibbon => 0;
    protected abstract List<IRewardInfo> Rewards { get; }
    protected abstract Action? OnPanelClose { get; }

    void Initialize(ISeasonPassService seasonPass, ITutorialService tutorial) => (_seasonPass, _tutorial) = (seasonPass, tutorial);

    void Construct(IInstantiator instantiator, IRewardIconsService rewardIcons, IMainChapterService chapters, IMusicService music) =>
        (_instantiator, _rewardIcons, _chapters, _music) = (instantiator, rewardIcons, chapters, music);

    /// <summary>
    /// By default the ribbon drops at once, the rewards grow from 0.15 to 0.45 seconds and the
    /// close button pops up at 0.6. SecondsBeforeRibbon moves the ribbon alone.
    /// </summary>
    public override void OnShowStart()
    {
        ShowRewards();
        // Neither hero nor music is awaited, so the panel goes on while they load. Without an
        // equipped hero the display is skipped.
        if (_chapters.GetEquippedHeroDefinition() is { } hero) _hero.DisplayUnitAsync(hero, showUnitAsync: false).LogFailure();
        _music.PlayMusicAsync(_jingle).LogFailure();
        _music.PauseMusic(false);

        _ribbon.Object.SetActive(false);
        World.Tweens.Call(SecondsBeforeRibbon, DropRibbon).InRealTime().BoundTo(this);
        _rewardSection.Transform.LocalScale = Vector2.Zero;
        _rewardSection.Transform.ScaleTo(1, 0.3f).After(SecondsBeforeRewards).Eased(Ease.EaseOutBack).InRealTime();
        _closeButton.SetActive(false);
        World.Tweens.Call(SecondsBeforeButton, () => _closeButton.JShowScalePop()).InRealTime().BoundTo(this);
    }

    protected override void OnHideEnd()
    {
        // Clearing first drops what was still pending, so that only this panel's icons are handed
        // on.
        _rewardIcons.ClearPendingRewards();

        // Purple stars have a flight of their own, one by one.
        _rewardIcons.AddPendingRewards(
            _rewardDisplays.Select(display => display.IconData).Where(icon => icon.RewardInfo.GetRewardType() != ERewardType.PurpleStar));
        OnPanelClose?.Invoke();
    }

    protected virtual void BUTTON_OnCloseClick() => Close();

    void DropRibbon()
    {
        _ribbon.Object.SetActive(true);
        _ribbon.LocalPosition = new Vector2(0, -260);
        _ribbon.MoveLocalTo(Vector2.Zero, 0.4f).Eased(Ease.EaseOutBack).InRealTime();
    }

    void ShowRewards()
    {
        // Without this, a second showing would add its tiles to the old ones.
        foreach (var display in _rewardDisplays) display.Object.Destroy();
        _rewardDisplays.Clear();
        _rewardSection.Object.SetActive(Rewards.Count > 0);
        _summary.LocalPosition = new Vector2(0, Rewards.Count > 0 ? 0 : DropWithoutRewards);
        foreach (var reward in Rewards)
        {
            var display = _instantiator.Instantiate(_rewardDisplayPrefab, _rewardsGrid.Object);
            display.Display(reward);
            _rewardDisplays.Add(display);
        }

        ShowSeasonBonus();
        // The bonus takes a cell without being in Rewards, so it is counted here: five rewards and
        // a bonus make 6 and wrap into two rows.
        ArrangeTiles(Rewards.Count + (_bonusDisplay == null ? 0 : 1));
    }

    /// <summary>Many rewards wrap into rows, in which they stay readable.</summary>
    void ArrangeTiles(int count)
    {
        var rows = count <= RewardsInOneRow ? 1 : count <= RewardsInTwoRows ? 2 : 3;
        // Rounds up: 7 tiles in 2 rows give (7 + 1) / 2 = 4 columns, 13 in 3 rows give (13 + 2) /
        // 3 = 5. The minimum of 1 keeps a column when there are no tiles.
        var columns = Math.Max(1, (count + rows - 1) / rows);
        var growth = rows == 1 ? 0 : HeightOfMoreRows;
        // Grows from MinSize, not from the current height, so repeated calls do not add up. The
        // section also moves by half the growth, 40 beyond one row.
        _rewardSection.Size = _rewardSection.Size with { Y = _rewardSection.MinSize.Y + growth };
        _rewardSection.Transform.LocalPosition = new Vector2(0, growth / 2);

        // There is one gap fewer than cells, so one is taken off: 4 columns of 100 with gaps of 10
        // are 430 wide. The smaller of the two ratios scales the grid evenly, and the cap of 1
        // keeps a few tiles from being enlarged.
        var size = new Vector2(columns, rows) * (_rewardsGrid.Cell + _rewardsGrid.Gap) - _rewardsGrid.Gap;
        var fit = (RoomForRewards + new Vector2(0, growth)) / size;
        _rewardsGrid.Columns = columns;
        _rewardsGrid.Transform.LocalScale = new Vector2(Math.Min(1, Math.Min(fit.X, fit.Y)));
    }

    /// <summary>The battle's stars have been counted already, and only a battle that brought some gets the bonus.</summary>
    void ShowSeasonBonus()
    {
        _bonusDisplay?.Destroy();
        _bonusDisplay = null;
        if (!_tutorial.GetIsSeasonPassCompleted() || !Rewards.Exists(reward => reward.GetRewardType() == ERewardType.PurpleStar)) return;
        // An amount of zero or less shows no bonus tile.
        if (_seasonPass.GetDailyBonusAmount(offset: -1) is not (> 0 and var bonus)) return;
        var display = _instantiator.Instantiate(_additionalPurpleStarDisplay, _rewardsGrid.Object);
        display.CountToTarget(bonus, SecondsBeforeBonus);
        _bonusDisplay = display.Object;
    }
}
