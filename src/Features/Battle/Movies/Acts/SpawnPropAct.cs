using System.Collections;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>Sets a thing on the stage, under a name by which later acts find it.</summary>
public sealed class SpawnPropActData : ScenarioActData
{
    public string PropName = "";
    public Template Prefab;
    public Vector2 InitPosition;
    public bool PersistAfterMovie;
    public bool StartInvisible;

    public override ActInProgress CreateActInProgress(IInstantiator instantiator) => new SpawnPropActInProgress(this, instantiator);
}

sealed class SpawnPropActInProgress(SpawnPropActData data, IInstantiator instantiator) : ActInProgress
{
    SceneObject? _prop;

    public override IEnumerator Play(GameMoviePlayer player)
    {
        yield return Pause(data.Delay);
        Finish(player.Stage);
        yield return Pause(data.Duration);
    }

    // Also after a tap during the delay: the acts that follow count on the prop.
    protected override void Finish(MovieStage stage)
    {
        if (_prop != null) return;

        _prop = instantiator.Instantiate(data.Prefab, stage.Object);
        _prop.Name = data.PropName;
        _prop.Transform.Position = stage.ToWorld(data.InitPosition);
        _prop.SetActive(!data.StartInvisible);
        stage.RegisterProp(data.PropName, _prop, data.PersistAfterMovie);
    }
}
