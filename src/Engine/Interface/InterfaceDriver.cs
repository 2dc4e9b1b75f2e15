using System.Numerics;
using Brimvale.Engine.Input;

namespace Brimvale.Engine.Interface;

/// <summary>Uses the interface of a world as a player would, through real pointer events: for tests and scripted play.</summary>
public sealed class InterfaceDriver(World world)
{
    // What cannot be seen has often failed to open, and only the log knows why.
    readonly MemoryLog _logged = Overhear(world.Log);

    const float FaintestAlpha = 0.05f;

    /// <summary>The texts that can be seen, without their tags, in the order of the tree.</summary>
    public List<string> VisibleTexts => [.. Visible<Text>().Select(text => text.PlainText).Where(words => words != "")];

    /// <summary>Every active text that is too long for its room, with the path of its object.</summary>
    public List<string> OverflowingTexts =>
        [.. world.FindAll<Text>().Where(text => text.Overflows).Select(text => $"{text.Object.Path}: \"{text.PlainText}\"")];

    public bool Sees(string name) => Matches(name).Any();

    /// <summary>The visible box with this id ("close", or "panel/close" inside another), text key or text; of several, the last.</summary>
    public Box Find(string name) => Matches(name).LastOrDefault() ?? throw Missing(name);

    public T Find<T>(string name) where T : class =>
        Find(name).GetComponentInChildren<T>() ?? throw new InvalidOperationException($"'{name}' has no {typeof(T).Name}.");

    /// <summary>Whether a press would reach a control of that name now.</summary>
    public bool CanPress(string name) => Matches(name).Any(box => Obstacle(box) is null);

    public bool CanPress(Box box) => Obstacle(box) is null;

    /// <summary>Taps a box. Fails, and says why, if it is unseen, off the screen, covered or switched off.</summary>
    public void Press(string name) => Press(Matches(name).LastOrDefault(box => Obstacle(box) is null) ?? Find(name));

    public void Press(Box box)
    {
        if (Obstacle(box) is { } obstacle)
            throw new InvalidOperationException($"'{box.Object.Path}' cannot be pressed: {obstacle}.{FirstError}");

        // Players look before they press.
        var point = SeenPart(box).Center;
        while (world.Interface.IsTooHasty(point)) world.Step();
        Tap(point);
    }

    /// <summary>Steps the world until a box can be pressed, and presses it.</summary>
    public void PressWhenReady(string name, float withinSeconds = 30)
    {
        for (var limit = world.Clock.RealTime + withinSeconds; !CanPress(name) && world.Clock.RealTime < limit;) world.Step();
        Press(name);
    }

    public void Tap(Vector2 point) => Send(InputEvent.Down(point), InputEvent.Up(point));

    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Send(InputEvent.Down(from));
        for (var frame = 1; frame <= frames; frame++) Send(InputEvent.Move(from + (to - from) * frame / frames));
        Send(InputEvent.Up(to));
    }

    /// <summary>Turns the wheel over a box; positive notches move on through a list.</summary>
    public void Scroll(string name, float notches) => Send(InputEvent.Scroll(SeenPart(Find(name)).Center, -notches));

    public void Type(string text) => Send(InputEvent.Typed(text));

    /// <summary>Escape, or the back button of the mouse.</summary>
    public void Back() => Send(InputEvent.Back());

    /// <summary>Feeds events, one to a frame.</summary>
    public void Send(params ReadOnlySpan<InputEvent> events)
    {
        foreach (var input in events)
        {
            world.Input.Feed(input);
            world.Step();
        }
    }

    IEnumerable<Box> Matches(string name) =>
        Visible<Box>().Where(box => IsCalled(box.Object, name) || (box is Text text && Says(text, name)));

    static bool Says(Text text, string words) => text.Key == words || text.PlainText.Equals(words, StringComparison.OrdinalIgnoreCase);

    static bool IsCalled(SceneObject target, string path)
    {
        var slash = path.LastIndexOf('/');
        if (target.Name != path[(slash + 1)..]) return false;
        if (slash < 0) return true;
        for (var outer = target.Parent; outer != null; outer = outer.Parent)
        {
            if (IsCalled(outer, path[..slash])) return true;
        }

        return false;
    }

    IEnumerable<T> Visible<T>() where T : Box => world.FindAll<T>().Where(box =>
        box is { IsActiveAndEnabled: true, RootCanvas.IsActiveAndEnabled: true } and not Text { Alpha: < FaintestAlpha }
        && CanvasGroup.AlphaOf(box.Object) >= FaintestAlpha
        && !SeenPart(box).IsEmpty);

    Rect SeenPart(Box box)
    {
        var seen = box.ScreenRect.Intersect(new Rect(Vector2.Zero, world.Screen.Size));
        for (var outer = box.Object; outer != null && outer.GetComponent<Canvas>() is not { StandsAlone: true }; outer = outer.Parent)
        {
            if (outer.GetComponent<Box>() is { Clips: true } mask) seen = seen.Intersect(mask.ScreenRect);
        }

        return seen;
    }

    string? Obstacle(Box box)
    {
        var seen = SeenPart(box);
        if (seen.IsEmpty) return "it is off the screen";
        if (world.Interface.Raycast(seen.Center) is not { } hit) return "nothing takes a press there";
        if (!hit.Object.IsWithin(box.Object) && !(box.Object.IsWithin(hit.Object) && hit.GetComponent<ITapListener>() != null))
            return $"the press lands on '{hit.Object.Path}'";
        return hit.GetComponentInParent<Control>() is { AcceptsInput: false } ? "it is switched off" : null;
    }

    InvalidOperationException Missing(string name) =>
        new($"Nothing called '{name}' can be seen. The screen says: {string.Join(" | ", VisibleTexts)}{FirstError}");

    string FirstError => _logged.HasErrors ? $"\nBefore that an error was logged: {_logged.Errors[0]}" : "";

    static MemoryLog Overhear(ILog log)
    {
        var errors = new MemoryLog();
        log.Written += (level, message) =>
        {
            if (level == ELogLevel.Error && !errors.HasErrors) errors.Error(message);
        };
        return errors;
    }
}
