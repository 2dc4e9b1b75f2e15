using Brimvale.Common.Campaign;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Battle.Results;

public sealed class WinPanel : ResultPanel<WinPanelData>, IWinPanel
{
    Text _chapterText;
    SceneObject _cardPackImage;

    IMainChaptersBattleService _battle;
    ILocalizationService _localization;

    protected override List<IRewardInfo> Rewards => _panelData.Rewards;
    protected override Action? OnPanelClose => _panelData.OnPanelClose;

    void Construct(IMainChaptersBattleService battle, ILocalizationService localization) =>
        (_battle, _localization) = (battle, localization);

    public override void OnShowStart()
    {
        base.OnShowStart();
        var chapter = _chapters.GetChapterDefinition(_battle.GetChapterIndex() + 1);
        _chapterText.SetKey("result.win.chapter", _localization.GetTranslation(chapter.GetName()));
        _cardPackImage.SetActive(!string.IsNullOrEmpty(_panelData.RewardPackDefinitionID));
        _hero.PlayAnimationClip(ClipNames.Victory);
    }
}
