using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The pets that a story has called run up to the hero.</summary>
public sealed class StoryPetsState(PetSpawner pets, UnitsContainer units) : RoutineState
{
    const float RunInSeconds = 0.8f;

    protected override IEnumerator Play()
    {
        var hero = units.PlayerUnits[0];
        yield return pets.InitializePetsBehavioursAsync(hero, isChapterLevelInProgress: false);
        hero.RunPetsToTheirPlaces(Vector2.Zero, RunInSeconds, Ease.EaseOutQuad);
        yield return Wait.Seconds(RunInSeconds);
        Exit();
    }
}
