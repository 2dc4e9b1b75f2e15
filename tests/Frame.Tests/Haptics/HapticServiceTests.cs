/*
 * Checks that haptics are off for a new player and, once turned on, do not follow each other too
 * closely.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Haptics;
using Brimvale.Engine.Injection;
using Brimvale.Features.Haptics;

namespace Brimvale.Frame.Tests.Haptics;

public sealed class HapticServiceTests
{
    [Fact]
    public void ANewPlayerFeelsNothingAndLaterNotTooMuch()
    {
        using var world = new World();
        using var container = ProgramContainer.Create(world);
        container.BindInstance<IDataHandler>(InMemoryDataHandler.Create());
        container.Install(new HapticInstaller());
        container.Start();
        container.Resolve<IDataHandler>().LoadAllData();
        var haptics = container.Resolve<IHapticService>();
        var felt = 0;
        world.Device.Vibrated += (_, _) => felt++;

        haptics.TriggerLightImpact();
        Assert.Equal(0, felt);

        // Haptics start muted, so this toggle turns them on.
        haptics.ToggleMute();
        for (var i = 0; i < 3; i++)
        {
            haptics.TriggerLightImpact();
            // Three impacts come 0.06 seconds apart and two are felt, so one comes too soon and is
            // dropped.
            world.Step(0.06f);
        }
        Assert.Equal(2, felt);
    }
}
