/*
 * Shows the slides about a converted save, with a dot for each. OnShowStart fills them from
 * IMigrationService, creates the dots and opens the first slide. Dots and the Next button both
 * change slides through OnDotClicked, which keeps slide, dots and _currentSlide in step. The panel
 * grants and clears nothing itself; that is left to the callback in its data, invoked when hiding
 * ends.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.Heroes;
using Brimvale.Common.Migration;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Migration;

/// <summary>A few pages about a converted save: what has changed, who has joined, and the gifts.</summary>
public sealed class UIRevampMigrationPanel : UIPanel<UIRevampMigrationPanelData>, IUIRevampMigrationPanel
{
    /// <summary>
    /// One for each slide, at the same index.
    /// </summary>
    readonly List<UIMigrationDotButton> _dots = [];
    readonly List<IRewardInfo> _heroRewards = [];

    Template _rewardDisplay, _dot;
    List<SceneObject> _slides = [];
    SceneObject _rewardDisplayParent, _heroDisplayParent, _dotsParent, _heroesParent, _noHeroesParent, _refund, _communityButton;
    Text _diamondsAmount;
    IMigrationService _migration;
    IRewardsService _rewards;
    IHeroesService _heroes;
    IInstantiator _instantiator;
    int _currentSlide;
    /// <summary>
    /// Set by Next on the last slide. Further presses are then ignored, so that the ending is not
    /// started twice.
    /// </summary>
    bool _isDone;

    void Construct(IMigrationService migration, IRewardsService rewards, IHeroesService heroes, IInstantiator instantiator) =>
        (_migration, _rewards, _heroes, _instantiator) = (migration, rewards, heroes, instantiator);

    public override void OnShowStart()
    {
        _diamondsAmount.Value = $"+{_migration.GetDiamonds()}";
        _refund.SetActive(_migration.GetDiamonds() > 0);
        _communityButton.SetActive(!string.IsNullOrEmpty(_migration.Config.DiscordLink));
        // Ids without a hero definition are dropped here, and the choice between the two hero
        // sections goes by what remains. The rewards are made for their previews and never
        // claimed, as the heroes are already unlocked.
        _heroRewards.AddRange(_migration.GetUnclaimedHeroes().Where(id => _heroes.GetHeroDefinition(id) != null)
            .Select(id => _rewards.CreateSpecificHeroReward(id, 1).GetPreview()));
        _heroesParent.SetActive(_heroRewards.Count > 0);
        _noHeroesParent.SetActive(_heroRewards.Count == 0);
        foreach (var hero in _heroRewards) Display(hero, _heroDisplayParent);
        foreach (var reward in _migration.GetUnclaimedRewards()) Display(reward.GetPreview(), _rewardDisplayParent);
        for (var index = 0; index < _slides.Count; index++)
        {
            // Added in the order of the slides, since OnDotClicked uses one index for both lists.
            _dots.Add(_instantiator.Instantiate<UIMigrationDotButton>(_dot, _dotsParent));
            _dots[index].Initialize(index, OnDotClicked);
        }
        OnDotClicked(0);
    }

    protected override void OnHideEnd() => _panelData.OnHideEnd?.Invoke();

    void Display(IRewardInfo reward, SceneObject parent) =>
        _instantiator.Instantiate<UIRewardDisplay>(_rewardDisplay, parent).Display(reward);

    void OnDotClicked(int slide)
    {
        _currentSlide = slide;
        for (var index = 0; index < _slides.Count; index++)
        {
            _slides[index].SetActive(index == slide);
            _dots[index].SetIsCurrent(index == slide);
        }
    }

    void BUTTON_Next()
    {
        if (_isDone) return;
        // With three slides, Next on index 2 finishes, even if a dot led straight there.
        _isDone = _currentSlide == _slides.Count - 1;
        if (!_isDone) OnDotClicked(_currentSlide + 1);
        else if (_heroRewards.Count == 0) Close();
        else _panelService.Open<IRewardPanel>(new UIRewardPanelData(_heroRewards, Close));
    }

    void BUTTON_Discord() => World.Device.OpenAddress(_migration.Config.DiscordLink);
}
