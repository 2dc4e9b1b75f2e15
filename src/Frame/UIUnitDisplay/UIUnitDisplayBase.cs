using System.Numerics;
using Brimvale.Common.Units;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Drawing;

namespace Brimvale.UI.Units;

/// <summary>Shows a hero, pet or boss alive in a panel. It lets go of its unit while disabled and shows it again when enabled.</summary>
public abstract class UIUnitDisplayBase : CharacterView
{
    const float ClipFade = 0.2f;
    const string DustEffect = "appear";

    static readonly Vector2 PedestalFeet = new(150, 40);

    string _evolveAnimation = ClipNames.Victory;
    string _unlockAnimation = ClipNames.Appear;
    IDisplayableUnitDefinition? _displayableUnitDefinition;
    float _localScale = 1;
    bool _freezeAnimation;
    bool _pedestal;

    public bool IsUnitDisplayed => Drawing != "";

    /// <summary>Shows a unit in its idle clip; done when it has faded in.</summary>
    /// <param name="definition">Whom to show.</param>
    /// <param name="localScale">Multiplies the size that the box gives it.</param>
    /// <param name="pedestal">It stands on a round platform.</param>
    /// <param name="freezeAnimation">It stands still.</param>
    /// <param name="showUnitAsync">It fades in instead of being there at once.</param>
    public Task DisplayUnitAsync(
        IDisplayableUnitDefinition definition, float localScale = 1, bool pedestal = false, bool freezeAnimation = false,
        bool showUnitAsync = true)
    {
        (_displayableUnitDefinition, _localScale, _pedestal, _freezeAnimation) = (definition, localScale, pedestal, freezeAnimation);
        return Show(definition, isNew: true, showUnitAsync);
    }

    /// <summary>Shows nothing, but remembers the unit for the next time that it is enabled.</summary>
    public void ReleaseUnit()
    {
        KillTweens();
        Drawing = "";
    }

    public void ClearUnitDefinition() => _displayableUnitDefinition = null;

    public void KillTweens() => World.Tweens.Kill(Character);

    public Task HideAsync() => UIUnitsUtilities.HideUnitUI(Character);

    /// <summary>Frozen, it holds the first pose of its clip.</summary>
    public void SetAnimationFrozen(bool frozen)
    {
        Character.IsFrozen = frozen;
        if (frozen && IsUnitDisplayed) Character.Play(Character.ClipName, fade: 0, from: 0, then: ClipNames.Idle);
    }

    public void PlayEvolveAnimation() => PlayAnimationClip(_evolveAnimation);

    public void PlayAttackAnimation() => PlayAnimationClip(ClipNames.Attack);

    /// <summary>It drops in and raises dust where it lands.</summary>
    public void PlayUnlockAnimation() => Character.Play(_unlockAnimation, fade: 0, then: ClipNames.Idle);

    /// <summary>Plays a clip once and returns to idle.</summary>
    public void PlayAnimationClip(string? clip)
    {
        if (!string.IsNullOrEmpty(clip)) Character.Play(clip, ClipFade, then: ClipNames.Idle);
    }

    /// <summary>Plays a clip and stays with it.</summary>
    public void PlayLoopedAnimationClip(string? clip)
    {
        if (!string.IsNullOrEmpty(clip)) Character.Play(clip, ClipFade);
    }

    /// <summary>Plays a recipe of content/effects on the unit.</summary>
    public void PlayVFX(string? effect)
    {
        if (IsUnitDisplayed && !string.IsNullOrEmpty(effect)) World.Effects.Play(effect, Character);
    }

    /// <summary>Multiplies its size until the next unit is shown.</summary>
    public void ScaleUnit(float scale) => Character.Transform.LocalScale *= scale;

    /// <summary>Moves it by so many pixels of its drawing until the next unit is shown.</summary>
    public void MoveUnit(Vector2 distance) => Character.Transform.LocalPosition += distance;

    /// <summary>Takes its shadow away until the next unit is shown.</summary>
    public void DisableShadow() => Character.ShowsShadow = false;

    protected override void OnCreated()
    {
        base.OnCreated();
        Character.ClipEventReached += RaiseDust;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (IsUnitDisplayed || _displayableUnitDefinition == null) return;
        Show(_displayableUnitDefinition, isNew: false, fadesIn: true).LogFailure("An exception occured while displaying UI unit ");
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_displayableUnitDefinition != null) ReleaseUnit();
    }

    protected override void Draw(Painter painter)
    {
        if (!_pedestal || Character.Looks is not { } looks) return;
        var pedestal = World.Art.Get("unit-pedestal");
        var scale = Math.Abs(Character.Transform.Scale.Y / Transform.Scale.Y) * 3 * Math.Max(looks.Shadow, 60) / pedestal.Size.X;
        var corner = Transform.ToLocal(Character.FeetPoint) - PedestalFeet * scale;
        painter.Draw(pedestal, new Rect(corner, pedestal.Size * scale), Color.White.WithAlpha(Character.Alpha));
    }

    // A unit that returns stands as it did: whoever moved or scaled it sees it there already and won't do so again.
    async Task Show(IDisplayableUnitDefinition definition, bool isNew, bool fadesIn)
    {
        ReleaseUnit();
        Drawing = definition.GetDisplayUnitDrawing();
        if (isNew) Stand(definition);
        SetAnimationFrozen(_freezeAnimation);
        Character.Alpha = fadesIn ? 0 : 1;
        await UIUnitsUtilities.ShowUnitUI(Character);
    }

    void Stand(IDisplayableUnitDefinition definition)
    {
        var body = Character.Transform;
        (body.LocalPosition, body.LocalRotation, body.LocalScale) = (Vector2.Zero, 0, new Vector2(_localScale));
        Character.ShowsShadow = true;
        if (definition is not IUnitDisplayVisualConfigProvider provider || !provider.TryGetUnitDisplayVisualConfig(out var config)) return;

        if (config.UsePositionOffset) MoveUnit(config.PositionOffset);
        if (config.OverrideLocalRotation) body.LocalRotation = config.LocalRotationEuler;
        if (config.ScaleMultiplier > 0) ScaleUnit(config.ScaleMultiplier);
        if (config.FlipX) body.LocalScale *= new Vector2(-1, 1);
    }

    void RaiseDust(string clipEvent)
    {
        if (clipEvent == ClipEvents.Land && Character.ClipName == _unlockAnimation) PlayVFX(DustEffect);
    }
}
