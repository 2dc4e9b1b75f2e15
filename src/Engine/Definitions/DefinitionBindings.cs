using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Definitions;

public static class DefinitionBindings
{
    /// <summary>Serves the contract with the definition of that identifier or, without one, with the only definition that fits.</summary>
    public static Binding<T> FromDefinition<T>(this Binding<T> binding, string? id = null) where T : class =>
        binding.FromMethod(container =>
        {
            var library = container.Resolve<DefinitionLibrary>();
            return id == null ? library.Get<T>() : library.Get<T>(id);
        });
}
