/*
 * Gives each object an id and finds it again through pages of 4096 pointers, indexed by id. The
 * Object constructor enters the object and the destructor takes it out, so a reference that keeps
 * the id finds nullptr afterwards. Pages without living objects share one empty page, which spares
 * Find a check. References does the same lookups for a Ref of any type.
 */
#include "engine/objects/Object.h"

#include <algorithm>
#include <vector>

#include "engine/objects/Ref.h"

namespace {

struct Page {
  Object* objects[4096] = {};
};

// What a page without living objects points to.
Page empty;
// Initialized before any constructor runs, so Find works even before the vectors below exist.
Object** firstPages[] = {empty.objects};
std::vector<Object**> pages{empty.objects};
std::vector<int> living{0};
constexpr int kGone = 1;  // the id of all that was gone before this game began
int lastId = kGone;

}  // namespace

Object*** Identities::_pages = firstPages;

int Identities::Enter(Object* object) {
  const int id = ++lastId;
  const std::size_t page = unsigned(id) / kPage;
  // Ids grow by one, so at most one page is missing: id 4096 opens page 1 at slot 0.
  if (page == pages.size()) {
    pages.push_back(empty.objects);
    living.push_back(0);
  }
  if (living[page]++ == 0) pages[page] = (new Page)->objects;
  // The push_back may have moved the array.
  _pages = pages.data();
  _pages[page][unsigned(id) % kPage] = object;
  return id;
}

void Identities::Leave(int id) {
  const std::size_t page = unsigned(id) / kPage;
  Object*& object = pages[page][unsigned(id) % kPage];
  if (!object) return;
  object = nullptr;
  if (--living[page] > 0) return;
  delete reinterpret_cast<Page*>(pages[page]);
  // Old ids in this page keep finding nullptr.
  pages[page] = empty.objects;
}

std::vector<Object*> Identities::All() {
  std::vector<Object*> all;
  for (std::size_t page = 0; page < pages.size(); ++page) {
    if (living[page] == 0) continue;
    std::copy_if(pages[page], pages[page] + kPage, std::back_inserter(all),
                 [](Object* object) { return object; });
  }
  return all;
}

Object* MakeObject(const ClassInfo& type) {
  if (!type.make) throw std::invalid_argument("a " + std::string(type.name) + " cannot be made");
  auto* object = static_cast<Object*>(type.make());  // every class of objects begins with its Object
  object->_class = &type;
  return object;
}

// The derived parts and _class are not there yet, so constructors must not call Class().
Object::Object() : _instanceId(Identities::Enter(this)) {}

Object::~Object() { Identities::Leave(_instanceId); }

Object* Object::ById(int instanceId) {
  // Find does not check its index, so ids that were never given out are turned away here.
  return instanceId > 0 && instanceId <= lastId ? Identities::Find(instanceId) : nullptr;
}

std::string Object::Description() const {
  return std::string(Name()) + " (" + std::string(_class ? _class->SimpleName() : "Object") + ")";
}

MissingReference::MissingReference(const ClassInfo& type)
    : std::runtime_error("the reference to a " + std::string(type.name) + " is none") {}

namespace References {

namespace {
// What every Ref<T> looks like.
struct Raw {
  void* target;
  int id;
};
static_assert(sizeof(Raw) == sizeof(Ref<Object>));
}  // namespace

Object* Get(const void* reference) { return Identities::Find(static_cast<const Raw*>(reference)->id); }

bool HasTarget(const void* reference) { return static_cast<const Raw*>(reference)->id != 0; }

bool IsLost(const void* reference) { return HasTarget(reference) && !Get(reference); }

bool Set(void* reference, const ClassInfo& wanted, Object* object) {
  // An interface may lie at another address than its Object, so the class converts the pointer. A
  // null object leaves id 0.
  void* target = object ? wanted.fromObject(object) : nullptr;
  if (object && !target) return false;
  *static_cast<Raw*>(reference) = {target, object ? object->InstanceId() : 0};
  return true;
}

// Id 1 is never given out: HasTarget says yes, Get finds nothing, and so IsLost is true.
void Lose(void* reference) { *static_cast<Raw*>(reference) = {nullptr, kGone}; }

}  // namespace References
