using System.Collections;

namespace Zarnok.Live.Debugger;

/// <summary>Stays last in its container, behind whatever is added in the first frame.</summary>
public sealed class Footer : Component
{
    protected override void OnStarted() => StartRoutine(MoveToEnd());

    IEnumerator MoveToEnd()
    {
        yield return Wait.NextFrame;
        Object.SiblingIndex = Object.Parent!.Children.Count - 1;
    }
}
