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

    /// <summary>Compiles the program's own code without running any of it.</summary>
    public static void Start() => new Thread(() => Log.Contain(CompileAll)) { Name = "Compiler", IsBackground = true }.Start();

    static void CompileAll()
    {
        foreach (var type in Assets.Assemblies.SelectMany(assembly => assembly.GetTypes()))
        {
            foreach (var method in type.GetMembers(Declared).OfType<MethodBase>())
            {
                if (!method.ContainsGenericParameters && method.GetMethodBody() != null)
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }
        }
    }
}
