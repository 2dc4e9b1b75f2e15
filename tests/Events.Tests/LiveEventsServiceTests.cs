/*
 * Checks that LiveEventsService passes an event's change on to its own listeners and unsubscribes
 * when disposed.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Features.LiveEvents;

namespace Brimvale.Events.Tests;

public sealed class LiveEventsServiceTests
{
    [Fact]
    public void PassesOnAnEventsChangesUntilItIsDisposed()
    {
        Action? listeners = null;
        var changes = 0;
        // The fake event treats a call other than the add as a removal, so null listeners prove
        // the unsubscription.
        var service = new LiveEventsService([Answering.As<ILiveEvent>((call, given) =>
            listeners = call == "add_OnEventStateChanged" ? listeners + (Action)given[0]! : listeners - (Action)given[0]!)]);
        service.OnChanged += () => changes++;

        listeners!();
        service.Dispose();

        Assert.Equal((1, null), (changes, listeners));
    }
}
