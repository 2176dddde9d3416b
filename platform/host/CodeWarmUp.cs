using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tavo.Platform;

/// <summary>
/// Code is compiled when it first runs, which would cost every first dialog, move and end panel a frame or two.
/// Another core compiles it beforehand instead.
/// </summary>
public static class CodeWarmUp
{
    const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    static readonly HashSet<Assembly> begun = [];

    /// <summary>Compiles the platform now, and from then on the library of each scene that is loaded, without running any of it.</summary>
    public static void Start() => Begin(typeof(CodeWarmUp).Assembly);

    internal static void Include(Scene scene)
    {
        if (begun.Count > 0)
            Begin(scene.GetType().Assembly);
    }

    static void Begin(Assembly library)
    {
        if (begun.Add(library))
            new Thread(() => Log.Contain(Compile, library)) { Name = "Compiler", IsBackground = true }.Start();
    }

    static void Compile(Assembly library)
    {
        foreach (var type in library.GetTypes())
        {
            foreach (var method in type.GetMembers(Declared).OfType<MethodBase>())
            {
                if (!method.ContainsGenericParameters && method.GetMethodBody() != null)
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }
        }
    }
}
