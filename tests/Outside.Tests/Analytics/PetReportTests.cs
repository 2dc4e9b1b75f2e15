/*
 * Rerolls and confirms a pet's traits, then has the pets' power reported, and compares both play
 * log lines with the pet's real build. Single also fails if either event was logged twice.
 */
using Brimvale.Common.Pets;
using Newtonsoft.Json.Linq;

namespace Brimvale.Outside.Tests.Analytics;

public sealed class PetReportTests
{
    [Fact]
    public void KeptTraitsAndThePetsShareOfThePowerAreReported()
    {
        using var game = new TestGame().WithTeam("Huff 5").AtHome(chaptersWon: 3);
        var build = game.Get<IPetsBuildService>().GetPetBuildServiceItem("Huff")!;
        build.DEBUG_GenerateNewMaxedBuild();
        build.TryApplyNewBuild();
        game.Get<IPetsAnalyticsService>().TrackPetsPowerUpdate();

        var (kept, power) = (game.Logged("pet_build_confirm").Single(), game.Logged("pet_power_update").Single());
        Assert.Equal("Huff Rare 5 3", Read(kept, "pet_name", "pet_rarity", "pet_level", "max_chapter_completed"));
        // Index 1 is the second slot, reported as key_b. Only the beginning is compared, which
        // leaves the rolled numbers open.
        Assert.StartsWith($$"""{"key":"BuildSlot_1","dim":"{{build.CurrentBuildSlots[1].EquippedBuildStatId}}",""", Read(kept, "key_b"));
        Assert.Equal("""{"key":"","dim":"","metric":0.0,"grade":""}""", Read(kept, "key_c"));
        Assert.Equal("1 4", Read(power, "attempt_count", "macro_level"));
        // Read as a number and not through Read, because the share is checked as a range of 1 to
        // 10 percent.
        Assert.InRange((float)power["context"]!["pets_power_percentage"]!, 0.01f, 0.1f);
    }

    static string Read(JObject line, params string[] names) => string.Join(' ', names.Select(name => line.At($"context.{name}")));
}
