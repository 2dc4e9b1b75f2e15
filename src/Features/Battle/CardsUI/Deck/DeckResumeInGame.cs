using System.Collections;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Campaign;
using Brimvale.Common.PanelService;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>The player's cards in the crate under the fight. They sink for board and choice, and return with new picks.</summary>
public sealed class DeckResumeInGame : Component
{
    const float SinkSeconds = 0.2f;
    const float SinkDepth = 70;

    readonly Queue<CardResumeDisplay> _pendingDisplays = [];

    CanvasGroup _canvasGroup;
    DeckResumeGrid _grid;

    /// <summary>Says where cards come from, as long as there are none.</summary>
    SceneObject _emptyHint;

    float _delayBetweenAppear = 0.2f;

    IMainChaptersBattleService _battle;
    InGameEventsContainer _events;
    IBubblePopupsService _bubbles;
    IPanelService _panels;
    BattleDeck _deck;
    float _battlePhaseDuration;

    public bool IsDisplayVisible { get; private set; } = true;

    public Dictionary<string, CardResumeDisplay> GetDisplays() => _grid.Displays;

    void Initialize(IMainChaptersBattleService battle, InGameEventsContainer events, IBubblePopupsService bubbles, IPanelService panels,
        BattleDeck deck, BattleDeckVFXService effects)
    {
        (_battle, _events, _bubbles, _panels, _deck) = (battle, events, bubbles, panels, deck);
        effects.RegisterDeckResume(this);
    }

    protected override void OnCreated()
    {
        _events.OnChapterBattleStart += Create;
        _events.OnChapterBattleResume += Create;
        _events.OnSkillCardPicked += Add;
        _events.OnTransitionToBallsLevel += Sink;
        _events.OnStartWaveBattle += OnStartWaveBattle;
        _panels.OnPanelOpen += OnPanelOpen;
        _battle.OnCollectBallsStartedWithCount += MakeRoomForHand;
        _battle.OnIsCollectingBallsChanged += ReturnAfterHand;
    }

    // The battle may have begun before the interface opened.
    protected override void OnStarted() => Create();

    protected override void OnDestroyed()
    {
        _events.OnChapterBattleStart -= Create;
        _events.OnChapterBattleResume -= Create;
        _events.OnSkillCardPicked -= Add;
        _events.OnTransitionToBallsLevel -= Sink;
        _events.OnStartWaveBattle -= OnStartWaveBattle;
        _panels.OnPanelOpen -= OnPanelOpen;
        _battle.OnCollectBallsStartedWithCount -= MakeRoomForHand;
        _battle.OnIsCollectingBallsChanged -= ReturnAfterHand;
    }

    protected override void OnUpdate()
    {
        if (!IsDisplayVisible) return;
        _battlePhaseDuration += Clock.DeltaTime;
        _battle.SetDeckResumeVisibilityData(_battlePhaseDuration, _battlePhaseDuration);
    }

    void Create()
    {
        _pendingDisplays.Clear();
        _grid.Show(_deck.GetPicks(_battle));
        _emptyHint.SetActive(_grid.Displays.Count == 0);
    }

    void Add(ISkillCardDefinition card)
    {
        // A card that is used up at once, such as a meal, is never counted and leaves nothing to show.
        var picks = _battle.GetSkillActivationCount(card);
        if (picks == 0 || card.IsHiddenSkill() || !_grid.Add(card, picks, out var display)) return;

        _emptyHint.SetActive(false);
        if (IsDisplayVisible)
        {
            display.Show(instant: false);
            return;
        }

        display.Hold();
        _pendingDisplays.Enqueue(display);
    }

    // A battle that is resumed at its card choice gets there without a board.
    void OnPanelOpen(Type panel)
    {
        if (panel.IsAssignableTo(typeof(RevampSelectSkillPanel))) Sink();
    }

    void OnStartWaveBattle()
    {
        _battlePhaseDuration = 0;
        if (IsDisplayVisible) return;
        Slide(isVisible: true);
        if (IsActiveAndEnabled) StartRoutine(RevealPending());
    }

    // The hand that gathers the dropped balls stands where the heading and the first cards are.
    void MakeRoomForHand(int balls, ScreenPoint[]? places, int inHand)
    {
        if (balls > 0) Sink();
    }

    // After a wave's last fight the cards stay down, since the board comes next.
    void ReturnAfterHand(bool isCollecting)
    {
        if (!isCollecting && _battle.GetSubwaveIndex() > 0) Slide(isVisible: true);
    }

    void Sink()
    {
        _bubbles.HideAllBubbles();
        Slide(isVisible: false);
    }

    void Slide(bool isVisible)
    {
        IsDisplayVisible = _canvasGroup.BlocksRaycasts = isVisible;
        _canvasGroup.FadeTo(isVisible ? 1 : 0, SinkSeconds);
        _canvasGroup.Transform.KillTweens();
        _canvasGroup.Transform.MoveLocalTo(new Vector2(0, isVisible ? 0 : SinkDepth), SinkSeconds).InRealTime();
    }

    IEnumerator RevealPending()
    {
        yield return Wait.RealSeconds(SinkSeconds);
        while (_pendingDisplays.TryDequeue(out var display))
        {
            display.Show(instant: false);
            yield return Wait.RealSeconds(_delayBetweenAppear);
        }
    }
}
