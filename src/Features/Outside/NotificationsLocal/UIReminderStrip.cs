/*
 * Shows one reminder as a strip that slides in, rests and slides out again. Show sets the texts
 * and starts the routine, which destroys the object at its end, so a strip serves a single
 * reminder.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.NotificationsLocal;

/// <summary>Drops in at the top of the screen, takes no clicks, and goes by itself.</summary>
public sealed class UIReminderStrip : Component
{
    const float Seconds = 5;
    const float MoveSeconds = 0.35f;
    static readonly Vector2 Away = new(0, -340);

    Box _strip;
    Text _title;
    Text _message;

    public void Show(NotificationData reminder)
    {
        (_title.Key, _message.Key) = (reminder.Title.Key, reminder.Message.Key);
        StartRoutine(ComeAndGo());
    }

    /// <summary>
    /// Takes about 5.7 s: 0.35 s in, 5 s at rest and 0.35 s out.
    /// </summary>
    IEnumerator ComeAndGo()
    {
        _strip.Transform.LocalPosition = Away;
        yield return _strip.Transform.MoveLocalTo(Vector2.Zero, MoveSeconds).Eased(Ease.EaseOutBack).InRealTime();
        yield return Wait.RealSeconds(Seconds);
        yield return _strip.Transform.MoveLocalTo(Away, MoveSeconds).Eased(Ease.EaseInBack).InRealTime();
        Object.Destroy();
    }
}
