using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Input;

namespace Brimvale.Engine.Interface;

/// <summary>What the canvases of one world share: the words, the pointer and the keyboard.</summary>
public sealed class InterfaceSystem
{
    readonly World _world;
    readonly List<Canvas> _canvases = [];
    readonly PointerRouter _router;
    readonly List<InputEvent> _held = [];

    internal InterfaceSystem(World world)
    {
        _world = world;
        _router = new PointerRouter(this, world.Clock, world.Log);
        world.FrameBegan.Add(HandOutInput);
        world.FrameEnded.Add(UpdateLayout);
        world.Fonts.Changed += RefreshTexts;
    }

    /// <summary>Where texts look their keys up; without one they show the keys.</summary>
    public ITextSource? Texts
    {
        get;
        set
        {
            field?.Changed -= RefreshTexts;
            field = value;
            field?.Changed += RefreshTexts;
            RefreshTexts();
        }
    }

    /// <summary>The text field that the keyboard writes into.</summary>
    public TextField? Focused { get; internal set; }

    /// <summary>The layer of the canvas that stopped the latest press, even if that press has closed it; none if nothing did.</summary>
    public SortingLayer? PressedLayer { get; internal set; }

    /// <summary>While set, presses and keys wait. They are handed out afterwards, in their order.</summary>
    public bool IsHeld { get; set; }

    /// <summary>Counts changes of language, so that a text can tell that its words are out of date.</summary>
    internal int TextsVersion { get; private set; }

    /// <summary>The frontmost box that stops the pointer at a point of the window.</summary>
    public Box? Raycast(Vector2 point)
    {
        Box? best = null;
        Canvas? bestCanvas = null;
        foreach (var canvas in _canvases)
        {
            if (!canvas.StandsAlone || (bestCanvas != null && !canvas.IsInFrontOf(bestCanvas))) continue;
            if (canvas.Raycast(point) is { } hit) (best, bestCanvas) = (hit, canvas);
        }

        return best;
    }

    /// <summary>Whether a press there would be the second half of a double click, and hit what the first has brought there.</summary>
    internal bool IsTooHasty(Vector2 point) => _router.IsTooHasty(point);

    /// <summary>
    /// For a control that stays where it is, and whose next tap means something else: the second half of a double click misses it.
    /// </summary>
    public void TurnPage() => _router.ForgetSpot();

    /// <summary>Lays out every canvas that has changed; call it before reading the position of a transform that was just made.</summary>
    public void UpdateLayout()
    {
        for (var i = 0; i < _canvases.Count; i++)
        {
            if (_canvases[i].IsRoot) _canvases[i].UpdateLayout();
        }
    }

    internal void Add(Canvas canvas) => _canvases.Add(canvas);

    internal void Remove(Canvas canvas) => _canvases.Remove(canvas);

    void RefreshTexts()
    {
        TextsVersion++;
        foreach (var canvas in _canvases) canvas.Object.MarkTreeChanged();
    }

    void HandOutInput()
    {
        _router.BeginFrame();
        _held.AddRange(_world.Input.Events);
        var handedOut = 0;
        while (!IsHeld && handedOut < _held.Count)
        {
            var input = _held[handedOut++];
            _router.Handle(input);
            Focused?.Handle(input);
            // A long frame may hold both clicks of a double click: the second must meet the popup that the first has opened.
            if (input.Kind == InputKind.PointerUp) UpdateLayout();
        }
        _held.RemoveRange(0, handedOut);
    }
}
