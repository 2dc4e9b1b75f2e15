/*
 * Fills the screen for a won chapter from its panel data and the injected services. Construct has
 * to hand over the services before OnShowStart, which needs them for the chapter title and the
 * reward pack. The rewards and the close callback are passed straight from the panel data to the
 * base class.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Localization;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;

namespace Brimvale.UI.Battle.Results;

public sealed class WinPanel : ResultPanel<WinPanelData>, IWinPanel
{
    Text _chapterText;
    SceneObject _cardPackImage;
    CardPackModel _cardPackModel;

    IMainChaptersBattleService _battle;
    ILocalizationService _localization;
    IRewardPackDefinitionProvider _packs;

    protected override List<IRewardInfo> Rewards => _panelData.Rewards;
    protected override Action? OnPanelClose => _panelData.OnPanelClose;

    void Construct(IMainChaptersBattleService battle, ILocalizationService localization, IRewardPackDefinitionProvider packs) =>
        (_battle, _localization, _packs) = (battle, localization, packs);

    public override void OnShowStart()
    {
        base.OnShowStart();
        _tolvatRaceWidget.Show(_panelData.TolvatRaceBalls, EAnalyticsPlacementType.main_chapter_win);
        // The definition is looked up by the battle's index plus one, so index 0 asks for chapter
        // 1.
        var chapter = _chapters.GetChapterDefinition(_battle.GetChapterIndex() + 1);
        _chapterText.SetKey("result.win.chapter", _localization.GetTranslation(chapter.GetName()));
        _cardPackImage.SetActive(!string.IsNullOrEmpty(_panelData.RewardPackDefinitionID));
        // The image is active only for a non-empty pack ID, so nothing is looked up without one.
        // An ID that has no definition still shows the image, but sets no material.
        if (_cardPackImage.ActiveSelf && _packs.GetDefinition(_panelData.RewardPackDefinitionID) is { } pack)
            _cardPackModel.SetMaterial(pack);
        _hero.PlayAnimationClip(ClipNames.Victory);
    }
}
