namespace Brimvale.Engine.Injection;

/// <summary>A service that is created with its container and told once that every eager service exists.</summary>
public interface IInitializable
{
    void Initialize();
}

/// <summary>A service that is created with its container and called every frame.</summary>
public interface ITickable
{
    void Tick();
}

/// <summary>A service that is created with its container and called at the end of every frame.</summary>
public interface ILateTickable
{
    void LateTick();
}
