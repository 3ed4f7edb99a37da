/*
 * Maps a position or an entity to its loaded module, and from there to the module's index and
 * record in the match's procedural map. The entity overloads read the position from SimTransform
 * and then take the same path. Every lookup reports failure by its return value, a default or -1
 * in the out parameter, and an error log. Since callers log on top of the method they call, one
 * miss can leave several log entries.
 */
namespace Cairnfall.Sim;

/// <summary>Finds the map module that a position lies in. Modules follow each other along z without gaps.</summary>
public static class FrameModules
{
    extension(Frame frame)
    {
        /// <summary>Only loaded modules are found.</summary>
        public bool TryGetDynamicModule(FixedVec3 position, out DynamicMapModuleData module)
        {
            // The first module whose exit lies beyond the position wins, so the list must be in
            // ascending z order. With exits at 20 and 50, z = 19 gives the first module, z = 20
            // the second and z = 50 none. The entry side is not tested: a position before the
            // first module still counts as inside it.
            foreach (var loaded in frame.JexResolveList(frame.Global.DynamicMapData.modules))
            {
                module = loaded;
                if (position.Z < module.exitPosition.Z)
                    return true;
            }
            SimLog.LogError(frame, $"Can't find dynamic map module index using position '{position}'");
            // The loop has left the last module here, so it is cleared before reporting failure.
            module = default;
            return false;
        }

        public bool TryGetDynamicModule(EntityHandle entityRef, out DynamicMapModuleData module)
        {
            if (frame.TryGet<SimTransform>(entityRef, out var transform))
                return frame.TryGetDynamicModule(transform.Value.Position, out module);
            SimLog.LogError(frame, $"Can't find dynamic map module index using entity ref '{entityRef}'");
            module = default;
            return false;
        }

        public bool TryGetGlobalMapModuleIndex(FixedVec3 position, out int moduleIndex)
        {
            var found = frame.TryGetDynamicModule(position, out var module);
            if (!found)
                SimLog.LogError(frame, $"Can't find simulation map module index using position '{position}'");
            // The test matters because a default module would give index 0, which is a valid
            // index; -1 cannot be mistaken for one.
            moduleIndex = found ? module.globalModuleIndex : -1;
            return found;
        }

        public bool TryGetGlobalMapModuleIndex(EntityHandle entityRef, out int moduleIndex)
        {
            var found = frame.TryGetDynamicModule(entityRef, out var module);
            if (!found)
                SimLog.LogError(frame, $"Can't find simulation map module index using entity ref '{entityRef}'");
            moduleIndex = found ? module.globalModuleIndex : -1;
            return found;
        }

        // Takes the index within the whole map, not the place in the loaded list. The range check
        // also turns away the -1 that a failed index lookup returns.
        public bool TryGetGlobalMapModule(int index, out SimulationMapModule data)
        {
            var modules = frame.RuntimeConfig.proceduralMap.modules;
            var found = index >= 0 && index < modules.Length;
            if (!found)
                SimLog.LogError(frame, $"Can't find simulation map module by index '{index}'");
            data = found ? modules[index] : default;
            return found;
        }

        public bool TryGetGlobalMapModule(EntityHandle entityRef, out SimulationMapModule module)
        {
            // The second lookup runs only if the first succeeds, so module may be unset after this
            // line and needs its default below.
            if (frame.TryGetDynamicModule(entityRef, out var loaded) && frame.TryGetGlobalMapModule(loaded.globalModuleIndex, out module))
                return true;
            SimLog.LogError(frame, $"Can't find simulation map module using entity ref '{entityRef}'");
            module = default;
            return false;
        }
    }
}
