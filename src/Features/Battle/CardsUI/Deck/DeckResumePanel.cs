using Brimvale.Common.Campaign;
using Brimvale.Common.SkillCards;
using Brimvale.Core.PanelService;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Battle.CardsUI;

/// <param name="Cards">A card that was picked several times stands there as often.</param>
public sealed record DeckResumePanelData(IEnumerable<ISkillCardDefinition> Cards) : UIPanelData;

/// <summary>The player's cards in a drawer over the lower half of the card choice.</summary>
public sealed class DeckResumePanel : UIPanel<DeckResumePanelData>
{
    DeckResumeGrid _grid;
    SceneObject _emptyHint;
    Transform _drawer;

    IMainChaptersBattleService _battle;

    void Initialize(IMainChaptersBattleService battle) => _battle = battle;

    public override void OnShowStart()
    {
        _grid.Show(_panelData.Cards);
        _emptyHint.SetActive(_grid.Displays.Count == 0);
        _battle.DeckUIToggled(true);
        _drawer.LocalPosition = new Vector2(0, World.Screen.Size.Y / 2);
        _drawer.MoveLocalTo(Vector2.Zero, 0.22f).Eased(Ease.EaseOutCubic).InRealTime();
    }

    protected override void OnHideStart()
    {
        _battle.DeckUIToggled(false);
        _drawer.KillTweens();
        _drawer.MoveLocalTo(new Vector2(0, World.Screen.Size.Y / 2), 0.14f).Eased(Ease.EaseInQuad).InRealTime();
    }
}
