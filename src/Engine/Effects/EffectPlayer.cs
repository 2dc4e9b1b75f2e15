using System.Numerics;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Effects;

/// <summary>Plays the recipes of content/effects, in the world and in canvases.</summary>
public sealed class EffectPlayer
{
    const int CrowdedPictures = 250;
    const int MostPictures = 1000;
    const float RepeatGuardSeconds = 0.05f;

    readonly World _world;
    readonly List<Effect> _effects = [];
    EffectSurface? _worldSurface;
    int _pictures;
    int _seed;

    internal EffectPlayer(World world)
    {
        _world = world;
        Recipes = new EffectLibrary(world.Content, world.Art);
        world.LateUpdated.Add(Update);
    }

    public EffectLibrary Recipes { get; }

    /// <summary>Fewer copies, no light, half the shake and flash. Hit-stops stay: they are part of the rhythm.</summary>
    public bool HalfStrength { get; set; }

    /// <summary>The effects that are playing, oldest first.</summary>
    public IReadOnlyList<Effect> Playing => _effects;

    /// <summary>
    /// Plays an effect on a character: at the place that the recipe names, facing its way, with flash, shake and hit-stop.
    /// </summary>
    /// <param name="name">The recipe.</param>
    /// <param name="on">Whom it happens to.</param>
    /// <param name="other">The second fighter, whose clip stops too.</param>
    /// <param name="stopShare">Multiplies the hit-stop, for the later strikes of a combo.</param>
    public Effect Play(string name, Character on, Character? other = null, float stopShare = 1)
    {
        var recipe = Recipes.Get(name);
        on.HitStop(recipe.Stop * stopShare);
        other?.HitStop(recipe.Stop * stopShare);
        if (FindJustStarted(recipe, on) is { } twin) return twin;

        var surface = SurfaceFor(on.Object, recipe);
        var facing = surface.Object == on.Object ? on.Facing : on.SeenFacing;
        var effect = Start(recipe, surface, new EffectPlace(on.Transform, Vector2.Zero, on), facing);
        if (on.UsesRealTime) effect.InRealTime();
        if (recipe.FlashSeconds > 0) on.Flash(recipe.FlashColor.WithAlpha(recipe.FlashStrength * effect.Strength), recipe.FlashSeconds);
        return effect;
    }

    /// <summary>Plays an effect at a point of the world.</summary>
    public Effect Play(string name, Vector2 point, int facing = 1) =>
        Start(Recipes.Get(name), WorldSurface(), new EffectPlace(null, point), facing);

    /// <summary>
    /// Plays an effect at an object, <paramref name="offset"/> away in that object's space. In a canvas it runs on real time,
    /// is drawn behind and in front of the object, and is clipped, faded and hidden with it.
    /// </summary>
    public Effect Play(string name, Transform at, Vector2 offset = default, int facing = 1)
    {
        var recipe = Recipes.Get(name);
        var effect = Start(recipe, SurfaceFor(at.Object, recipe), new EffectPlace(at, offset), facing);
        return PixelSpace.IsInCanvas(at.Object) ? effect.InRealTime() : effect;
    }

    /// <summary>
    /// Plays at a point of the world as one more burst of the last such effect, so that a steady stream makes no garbage.
    /// </summary>
    public Effect Repeat(Effect? last, string name, Vector2 point)
    {
        if (last is not { IsDone: false } || last.Recipe != Recipes.Get(name)) return Play(name, point);
        last.AddBurst(point);
        return last;
    }

    /// <summary>Takes away all that plays in the world, as when its scene is left. Canvases keep theirs.</summary>
    public void ClearWorld()
    {
        foreach (var effect in _effects)
        {
            if (effect.Surface == _worldSurface) effect.Clear();
        }
    }

    Effect Start(EffectRecipe recipe, EffectSurface surface, EffectPlace place, int facing)
    {
        var effect = new Effect(recipe, surface, place, facing, ++_seed * 977, HalfStrength || _pictures > CrowdedPictures);

        // A shake dies away on game time: in a pause it would leave the scenery askew.
        if (_world.Clock.TimeScale > 0 && recipe.ShakeStrength > 0) Shake(effect);

        // Hundreds of balls can ask for a spark in one frame; nobody misses one more of those, but states must always show.
        if (_pictures > MostPictures && recipe is { Every: 0, At: EffectAnchor.Point } && surface == _worldSurface)
        {
            effect.Clear();
            return effect;
        }
        _effects.Add(effect);
        surface.Effects.Add(effect);
        _pictures += effect.PictureCount;
        return effect;
    }

    void Shake(Effect effect)
    {
        var (strength, seconds) = (effect.Recipe.ShakeStrength * effect.Strength, effect.Recipe.ShakeSeconds);
        if (effect.Surface == _worldSurface) _world.Camera.ShakeFrom(effect.Place.PointOf(effect.Recipe.At), strength, seconds);
        else _world.Camera.Shake(strength, seconds);
    }

    Effect? FindJustStarted(EffectRecipe recipe, Character on)
    {
        foreach (var effect in _effects)
        {
            if (effect.Recipe == recipe && effect.Place.Character == on && effect.Age < RepeatGuardSeconds && !effect.IsStopped)
            {
                return effect;
            }
        }
        return null;
    }

    EffectSurface SurfaceFor(SceneObject target, EffectRecipe recipe)
    {
        if (!PixelSpace.IsInCanvas(target)) return WorldSurface();
        var isTrail = recipe is { Every: > 0, Follow: false };
        return (isTrail && target.Parent is { } parent && PixelSpace.IsInCanvas(parent) ? parent : target)
            .GetOrAddComponent<EffectSurface>();
    }

    EffectSurface WorldSurface()
    {
        if (_worldSurface is { IsDestroyed: false }) return _worldSurface;
        var owner = _world.CreateObject("Effects");
        _worldSurface = owner.AddComponent<EffectSurface>();
        owner.AddComponent(new WorldPass(_worldSurface, behind: true) { Layer = SortingLayer.Units, Order = short.MinValue });
        owner.AddComponent(new WorldPass(_worldSurface, behind: false) { Layer = SortingLayer.Effects });
        owner.AddComponent(new WorldPass(_worldSurface, behind: true) { Layer = SortingLayer.Board, Order = short.MaxValue });
        owner.AddComponent(new WorldPass(_worldSurface, behind: false) { Layer = SortingLayer.Board, Order = short.MaxValue });
        return _worldSurface;
    }

    void Update()
    {
        var kept = 0;
        _pictures = 0;
        for (var i = 0; i < _effects.Count; i++)
        {
            var effect = _effects[i];
            effect.Advance(_world.Clock);
            _pictures += effect.PictureCount;
            if (effect.IsDone) effect.Surface.Effects.Remove(effect);
            else _effects[kept++] = effect;
        }
        _effects.RemoveRange(kept, _effects.Count - kept);
    }

    sealed class WorldPass(EffectSurface surface, bool behind) : Drawable
    {
        protected override void Draw(Painter painter) => surface.Paint(painter, behind, onBoard: Layer == SortingLayer.Board);
    }
}
