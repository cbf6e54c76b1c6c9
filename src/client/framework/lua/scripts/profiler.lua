-- Tells in which lines scripts spend their time: a look every thousand steps, and the list when it ends.
-- The sampler of LuaJIT itself interrupts the process by signals, which .NET's threads don't bear.
local shown = 20
local steps = 1000

local Profiler = {}

function Profiler.start(self)
    self.times, self.total = {}, 0
    -- Compiled code doesn't call hooks.
    jit.off()
    jit.flush()
    local last = os.clock()
    debug.sethook(function()
        local at = debug.getinfo(2, "Sl")
        local place = at.short_src .. ":" .. at.currentline
        local now = os.clock()
        self.times[place] = (self.times[place] or 0) + now - last
        self.total = self.total + now - last
        last = now
    end, "", steps)
end

function Profiler.stop(self)
    debug.sethook()
    jit.on()
    local places = {}
    for place in pairs(self.times) do places[#places + 1] = place end
    table.sort(places, function(a, b) return self.times[a] > self.times[b] end)
    local lines = { ("Time in scripts: %.0f ms"):format(self.total * 1000) }
    for i = 1, math.min(shown, #places) do
        lines[#lines + 1] = ("%3.0f%% %s"):format(self.times[places[i]] * 100 / math.max(self.total, 1e-9), places[i])
    end
    return table.concat(lines, "\n")
end

return Profiler
