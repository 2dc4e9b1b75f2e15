/*
 * Fades the wave display in as the panel shows, then fades it out and in as the battle's
 * visibility event asks. The subscription lasts from OnShowStart to the hiding or destruction of
 * the panel. It also starts the lessons and opens the pause panel with the current battle.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Hud;

/// <summary>The display that stays over a battle from its start to its end. Its counters and buttons look after themselves.</summary>
public partial class BattlePanel : UIPanel
{
    const float FadeSeconds = 0.5f;

    CanvasGroup _chapterWavesCanvasGroup;

    IMainChaptersBattleService _battle;
    IPanelService _panels;

    void Construct(IMainChaptersBattleService battle, IPanelService panels) => (_battle, _panels) = (battle, panels);

    public override void OnShowStart()
    {
        // Starts from nothing, so that the first ShowWaves has something to fade in.
        _chapterWavesCanvasGroup.Alpha = 0;
        ShowWaves(true);
        _battle.OnBattleUIVisibilityChangeTriggered += ShowWaves;
        if (HasLessons) StartRoutine(TryRunBattleTutorials());
    }

    protected override void OnHideStart() => StopListening();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Covers a panel that is destroyed without being hidden; after a hide, the second removal
        // does nothing.
        StopListening();
    }

    void StopListening() => _battle.OnBattleUIVisibilityChangeTriggered -= ShowWaves;

    void ShowWaves(bool show) => _chapterWavesCanvasGroup.FadeTo(show ? 1 : 0, FadeSeconds);

    void BUTTON_OpenPausePanel() => _panels.Open<IPausePanel>(new PausePanelData(_battle));
}
