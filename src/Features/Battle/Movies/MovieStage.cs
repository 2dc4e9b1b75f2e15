/*
 * Casts the parts of a movie and puts the battle's scene back afterwards. SpawnActors comes first:
 * it records where the camera and the fighters stand, then fills each part with a fighter of the
 * battle, an actor kept from an earlier movie or a new double. While the movie plays, actors and
 * props are looked up by name. ResetScene returns everybody to the recorded marks, so it has to
 * run before Clear, which drops the marks, removes what should not persist and shows the health
 * bars again.
 */
using System.Collections;
using Brimvale.Common.Heroes;
using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>The actors and props of a movie. It borrows fighters and camera from the battle, and knows how to give them back.</summary>
public sealed class MovieStage : Component
{
    /// <summary>For acts: whoever plays the movie's hero.</summary>
    public const string Hero = "Hero";

    /// <summary>For acts: the hero of the battle, also while another plays the movie's.</summary>
    public const string PlayerHero = "PlayerHero";

    /// <summary>
    /// The fighters' walk and the camera's move share this time, because ResetScene waits for the
    /// camera only.
    /// </summary>
    const float WalkBackSeconds = 0.7f;

    /// <summary>
    /// By actor id, borrowed fighters and doubles alike. A double is told apart by not being in
    /// _units.Units.
    /// </summary>
    readonly Dictionary<string, (MovieActorData Part, UnitBehaviour Unit)> _actors = [];
    /// <summary>
    /// Doubles that outlive their movie, by actor id, until a later movie casts the same id.
    /// </summary>
    readonly Dictionary<string, UnitBehaviour> _persistedActors = [];
    readonly List<StageProp> _props = [];
    readonly List<FighterMark> _marks = [];

    UnitsContainer _units;
    UnitSpawnerBehaviour _spawner;
    IHeroesService _heroes;
    LevelCameraEffects _cameraRig;
    /// <summary>
    /// The battle's first player unit, unless a hero part is cast; then whoever plays that part.
    /// </summary>
    UnitBehaviour? _hero;
    Vector2 _cameraMark;

    /// <summary>The movie was written for another hero than the player's.</summary>
    public bool IsHeroSubstituted { get; private set; }

    public Transform CameraTransform => _cameraRig.Transform;

    void Construct(UnitsContainer units, UnitSpawnerBehaviour spawner, IHeroesService heroes, LevelCameraEffects cameraRig) =>
        (_units, _spawner, _heroes, _cameraRig) = (units, spawner, heroes, cameraRig);

    /// <summary>A movie's x counts from the middle of the picture, wherever the heroes have run to.</summary>
    public Vector2 ToWorld(Vector2 position) => position + new Vector2(CameraTransform.Position.X, 0);

    public void SpawnActors(GameMovieScenario movie)
    {
        _hero = _units.PlayerUnits.FirstOrDefault() ?? throw new InvalidOperationException("No player units found");
        IsHeroSubstituted = false;
        _cameraMark = CameraTransform.Position;
        // Taken before casting, so that only the battle's own fighters get a mark and not the
        // doubles.
        _marks.AddRange(_units.Units.Select(fighter => new FighterMark(fighter)));
        foreach (var fighter in _units.Units) ShowHealthBar(fighter, false);

        foreach (var part in movie.ActorList)
        {
            var fighter = FindFighter(part);
            // The battle's own fighter comes first, then a persisted actor, and only then a new
            // double. A part that gets none of them is left out, and GetActor returns null for it.
            if ((fighter ?? _persistedActors.GetValueOrDefault(part.GetActorId()) ?? SpawnDouble(part)) is not { } unit) continue;

            _persistedActors.Remove(part.GetActorId());
            _actors[part.GetActorId()] = (part, unit);
            // A hero part without a matching fighter counts as substituted, whether a persisted
            // actor or a new double plays it.
            if (part.IsHero) (_hero, IsHeroSubstituted) = (unit, fighter == null);
        }

        if (IsHeroSubstituted) ShowCompanions(false);
    }

    /// <summary>
    /// The two reserved names are checked before actor ids. Looking up a cast actor by its id also
    /// activates its object; an unknown name gives null.
    /// </summary>
    public UnitBehaviour? GetActor(string? name)
    {
        if (name == Hero) return _hero;
        if (name == PlayerHero) return _units.PlayerUnits.FirstOrDefault();
        if (name == null || !_actors.TryGetValue(name, out var actor)) return null;

        actor.Unit.Object.SetActive(true);
        return actor.Unit;
    }

    /// <summary>The hero for whom a part is written; none for any other part.</summary>
    public IHeroDefinition? FindHero(MovieActorData part) => _heroes.GetHeroDefinitions().FirstOrDefault(hero => IsPartOf(part, hero));

    public SceneObject? GetProp(string? name) => _props.Find(prop => prop.Name == name)?.Object;

    /// <summary>
    /// An actor wins over a prop of the same name, and is activated by the lookup.
    /// </summary>
    public Transform? GetActorOrPropTransform(string? name) => GetActor(name)?.Transform ?? GetProp(name)?.Transform;

    public void RegisterProp(string name, SceneObject prop, bool persistAfterMovie) =>
        _props.Add(new StageProp(name, prop, persistAfterMovie));

    /// <summary>Takes a double off the stage. The battle's own fighters stay.</summary>
    public void RemoveActor(string? name)
    {
        if (name == null || !_actors.TryGetValue(name, out var actor) || _units.Units.Contains(actor.Unit)) return;

        _actors.Remove(name);
        actor.Unit.Object.Destroy();
    }

    /// <summary>
    /// Takes the first prop of that name, even one registered to persist.
    /// </summary>
    public void DestroyProp(string? name)
    {
        if (_props.Find(prop => prop.Name == name) is not { } prop) return;

        _props.Remove(prop);
        prop.Object.Destroy();
    }

    /// <summary>
    /// Persistent props stay in _props, so later movies still find them by name. Borrowed fighters
    /// are only forgotten, not destroyed.
    /// </summary>
    public void DespawnActorsAndProps()
    {
        foreach (var (id, (part, unit)) in _actors.Where(actor => !_units.Units.Contains(actor.Value.Unit)))
        {
            if (part.PersistAfterMovie) _persistedActors[id] = unit;
            else unit.Object.Destroy();
        }

        foreach (var prop in _props.Where(prop => !prop.PersistAfterMovie)) prop.Object.Destroy();
        _props.RemoveAll(prop => !prop.PersistAfterMovie);
        _actors.Clear();
    }

    /// <summary>Brings the fighters and the camera back to where the movie found them.</summary>
    public IEnumerator ResetScene(bool atOnce)
    {
        // Being an iterator, this does nothing until it is enumerated, even with atOnce. When
        // nobody has moved, the walk and its wait are skipped.
        if (!atOnce && (CameraTransform.Position != _cameraMark || _marks.Exists(mark => mark.IsAway)))
        {
            foreach (var mark in _marks) mark.WalkBack(WalkBackSeconds);
            yield return CameraTransform.MoveTo(_cameraMark, WalkBackSeconds).Eased(Ease.EaseInOutSine);
        }

        // Reached with or without the walk, so the end state does not depend on how far anybody
        // got.
        CameraTransform.Position = _cameraMark;
        foreach (var mark in _marks) mark.Restore();
    }

    /// <summary>Leaves the field to the battle again.</summary>
    public void Clear()
    {
        DespawnActorsAndProps();
        _marks.Clear();
        ShowCompanions(true);
        foreach (var fighter in _units.Units) ShowHealthBar(fighter, true);
    }

    /// <summary>
    /// Asks for PlayerHero and not Hero, so a substitute's companions are not touched. A hero
    /// without companions is passed over.
    /// </summary>
    void ShowCompanions(bool show) => GetActor(PlayerHero)?.GetComponent<IHeroCompanionsVisibility>()?.SetCompanionsVisible(show);

    /// <summary>
    /// Only the transparency changes, so the bar's object stays active.
    /// </summary>
    static void ShowHealthBar(UnitBehaviour unit, bool show) =>
        unit.CanvasOffsetBehaviour?.GetComponent<SortingGroup>()?.Alpha = show ? 1 : 0;

    static bool IsPartOf(MovieActorData part, IHeroDefinition? hero) =>
        part.IsHero && part.GetActorId().Equals(hero?.GetName(), StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Heroes are matched by name, enemies by unit definition. An enemy must be alive and not yet
    /// cast, so two parts with the same card get two different enemies; with only one such enemy
    /// alive, the second part falls through to a persisted actor or a double.
    /// </summary>
    UnitBehaviour? FindFighter(MovieActorData part) => part.IsHero
        ? _units.PlayerUnits.Find(hero => IsPartOf(part, _heroes.GetHeroDefinition(hero.UnitCardWithStats.UnitDefinitionId)))
        : _units.EnemyUnits.Find(enemy => enemy.UnitCardWithStats.UnitDefinitionId == part.UnitCard?.GetDefinitionId()
            && !enemy.GetAttackable().isDead && _actors.Values.All(actor => actor.Unit != enemy));

    UnitBehaviour? SpawnDouble(MovieActorData part)
    {
        var hero = FindHero(part);
        // A known hero gets a card made from his base stats, and the part's own card is ignored.
        var card = hero == null ? part.UnitCard : new UnitDefinition { BaseStats = hero.GetBaseStats(deckbuilding: false) };
        var template = hero?.GetUnitPrefab();
        if (card == null || (template == null && !card.TryGetUnitPrefab(out template)))
        {
            Log.Error($"Actor '{part.GetActorId()}' failed to spawn. Check its UnitCard.");
            return null;
        }

        // Staying out of the units container is what marks the unit as a double for RemoveActor
        // and DespawnActorsAndProps.
        var unit = _spawner.SpawnUnit(template, card, part.UnitType,
            destroyedOnDeath: false, setInUnitsContainer: false, setInAttackablesContainer: false);
        // With the camera at x 40, an initial position of (3, 1) becomes (43, 1).
        unit.Transform.Position = ToWorld(part.InitPosition);
        unit.FaceUnit(part.InitFacingRight);
        // SpawnActors hid the other bars before this unit existed.
        ShowHealthBar(unit, false);
        return unit;
    }

    sealed record StageProp(string Name, SceneObject Object, bool PersistAfterMovie);
}
