namespace Brimvale.Features.Battle.Hud;

/// <summary>Comes with the <c>damage-numbers</c> template, which belongs in every scene with a fight.</summary>
public sealed class DamageNumbersInstaller : ComponentInstaller
{
    DamageNumbersService _numbers;

    public override void InstallBindings() => Container.BindInstance<IDamageNumbersService>(_numbers);
}
