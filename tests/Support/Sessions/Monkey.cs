/*
 * Picks one random move per call of Act and carries it out through the game's simulated input,
 * window and clock. Every draw comes from the one random source handed in, so adding, dropping or
 * reordering a draw changes all that follows for a given seed. Moves are noted before they take
 * effect, which leaves the one that broke something at the end of the notes.
 */
using System.Numerics;
using Brimvale.Engine;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;

namespace Brimvale.Testing;

/// <summary>Does whatever can be done to the game's window, without any sense.</summary>
public sealed class Monkey(TestGame game, IRandom random, Action<string> note)
{
    /// <summary>How often it goes through with leaving a battle; more, and it would never see a boss.</summary>
    const float LeavesBattle = 0.05f;

    World World => game.World;

    /// <summary>
    /// Draws a new point on each read, so the two ends of a drag are separate draws.
    /// </summary>
    Vector2 Anywhere => World.Screen.Size * new Vector2(random.Value(), random.Value());

    public void Act()
    {
        // The arms are tried in order, so a move's chance is its limit less the one before: 52 -
        // 40 gives the double press 12 in 100.
        switch (random.Next(100))
        {
            case < 40: Press(times: 1); break;
            case < 52: Press(times: 2); break;
            case < 60: PressTwoAtOnce(); break;
            case < 78: Do("Escape", game.Player.Back); break;
            case < 84: Do("tap", () => TapUnlessItLeaves(Anywhere)); break;
            case < 88: Do("drag", () => game.Player.Drag(Anywhere, Anywhere, frames: random.Range(1, 20))); break;
            case < 90: Do("wheel", () => game.Player.Send(InputEvent.Scroll(Anywhere, random.Range(-5f, 5f)))); break;
            case < 93: Do("away", GoAway); break;
            case < 95: Do("resize", () => World.Screen.Resize(random.Range(360, 2560), random.Range(480, 1440))); break;
            default: Do("long frame", () => World.Step(random.Range(0.1f, 3f))); break;
        }
    }

    void Do(string name, Action action)
    {
        note(name);
        action();
    }

    void Press(int times)
    {
        if (PickControl() is not { } point) return;

        game.Player.Tap(point);
        for (var i = 1; i < times; i++)
        {
            // In these 0 to 14 frames another control may come under the point, so the second tap
            // checks again what it would hit.
            for (var gap = random.Next(15); gap > 0; gap--) World.Step();
            Do("again", () => TapUnlessItLeaves(point));
        }
    }

    // A slow frame hands the game several clicks at once.
    void PressTwoAtOnce()
    {
        // Both are chosen before either is pressed, and may turn out to be the same control.
        if (PickControl() is not { } first || PickControl() is not { } second) return;

        InputEvent[] events = [InputEvent.Down(first), InputEvent.Up(first), InputEvent.Down(second), InputEvent.Up(second)];
        foreach (var input in events) World.Input.Feed(input);
        Do("both in one frame", () => World.Step());
    }

    void TapUnlessItLeaves(Vector2 point)
    {
        if (World.Interface.Raycast(point)?.GetComponentInParent<Control>() is not { } hit || Dares(hit)) game.Player.Tap(point);
    }

    void GoAway()
    {
        var isMinimised = random.Next(2) == 0;
        World.Application.SetFocused(false);
        World.Application.SetPaused(isMinimised);
        World.Run(random.Range(0f, 2f));
        World.Application.SetPaused(false);
        World.Application.SetFocused(true);
    }

    Vector2? PickControl()
    {
        // Each confirm button is rolled for anew at every pick, so it is missing from the list
        // about 19 times in 20.
        var controls = World.FindAll<Control>().FindAll(control => game.Player.CanPress(control) && Dares(control));
        if (controls.Count == 0) return null;

        var picked = random.Pick(controls);
        note(picked.Object.Name);
        return picked.ScreenRect.Center;
    }

    bool Dares(Control control) => control.Object.Name != "confirm" || random.Value() < LeavesBattle;
}
