/*
 * Ties the movie's overlay to its player: the panel data carries the player in, and a callback
 * hands the opened panel back. Presses and the skip button go to the player, which in turn asks
 * for bubbles and for the closing fade.
 */
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.GameMovies;

public sealed record MovieOverlayData(GameMoviePlayer Player, Action<AdvancedDialogueContainer> OnOpened) : UIPanelData;

/// <summary>Lies over the battle during a movie: it holds the bubbles and the skip button, and takes every press.</summary>
public sealed class AdvancedDialogueContainer : UIPanel<MovieOverlayData>, IPressListener
{
    const float FadeSeconds = 0.2f;

    CanvasGroup _group;
    SceneObject _bubbles;
    Template<DialogueBubble> _dialogueBubblePrefab;
    SceneObject _skipButton;

    IInstantiator _instantiator;
    Tween? _fadingOut;

    public AdvancedDialogueBubble Dialogue { get; private set; }

    /// <summary>
    /// False until FadeOut has been called and its tween has ended; the player waits for this
    /// before it closes the overlay.
    /// </summary>
    public bool HasFadedOut => _fadingOut is { IsActive: false };

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public override void OnPanelCreated()
    {
        _group.Alpha = 0;
        _group.FadeTo(1, FadeSeconds);
    }

    /// <summary>
    /// Gives the player its Overlay, which acts use to reach the dialogue panel and the bubbles.
    /// </summary>
    public override void OnShowStart() => _panelData.OnOpened(this);

    public DialogueBubble AddBubble() => _instantiator.Instantiate(_dialogueBubblePrefab, _bubbles);

    public void ShowSkipButton() => _skipButton.SetActive(true);

    public void FadeOut() => _fadingOut = _group.FadeTo(0, FadeSeconds);

    void IPressListener.OnPressed(PointerState pointer) => _panelData.Player.TapThroughAct();

    void IPressListener.OnPressEnded(PointerState pointer) { }

    void BUTTON_Skip() => _panelData.Player.SkipEntireMovie();
}
